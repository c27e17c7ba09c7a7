import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { ServedContent } from '../../catalogue/served-content';
import { openPage } from '../../core/navigation/open-page';
import { Store } from '../../core/shop/store';
import { ProsePageComponent } from '../../showcase/prose-page.component';
import { MarkupDirective } from '../../ui/markup.directive';
import { ContentKind, contentRows } from './content-rows';

/** A policy, the terms or the blog: the route names the row. */
@Component({
  selector: 'app-content-page',
  imports: [MarkupDirective, ProsePageComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-prose-page [heading]="row.heading" [card]="!!row.card">
      @for (section of row.sections; track $index) {
        <h4>{{ $index + 1 }}. {{ section.title }}</h4>
        <p>
          @for (line of section.lines; track $index) {
            @if (!$first) {
              <br />
            }
            {{ line }}
          }
          @if (section.bold) {
            <b>{{ section.bold }}</b>
          }
        </p>
      } @empty {
        <div [attr.id]="row.container">
          @if (row.defaultText && served.content() === undefined) {
            <p class="fw-medium">{{ row.defaultText }}</p>
          } @else {
            <div [appMarkup]="served.content()" [forms]="true"></div>
          }
        </div>
      }
    </app-prose-page>
  `,
})
export default class ContentPageComponent {
  /**
   * The cast checks nothing at run time, so the route data must hold a ContentKind. The snapshot
   * is read once, when the component is created.
   */
  protected readonly row = contentRows[inject(ActivatedRoute).snapshot.data['kind'] as ContentKind](inject(Store));
  /**
   * Must stand below `row`, because fields are initialised in order.
   */
  protected readonly served = new ServedContent(this.row.endpoint);

  constructor() {
    openPage(this.row.opening);
  }
}
