/*
 * Chooses the FAQ layout by shop. Two shops show the served text, with a link to the contact page
 * once that has settled; Hestimor gets a heading alone; the others get a search box above a list
 * of questions. Typing sets `page.search`, and the list follows through `page.dataOptions()`. The
 * loop tracks the entry objects, which filtering passes on unchanged, so a question that stays in
 * the list keeps its open or closed state.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../core/shop/store';
import { ProsePageComponent } from '../../showcase/prose-page.component';
import { IconComponent } from '../../ui/icon.component';
import { MarkupDirective } from '../../ui/markup.directive';
import { FaqPage } from './faq-page';
import { FaqQuestionComponent } from './faq-question.component';

@Component({
  selector: 'app-faqs',
  imports: [FaqQuestionComponent, IconComponent, MarkupDirective, ProsePageComponent, RouterLink],
  providers: [FaqPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (store.is('Salvinth', 'Yarrowin')) {
      <app-prose-page heading="FAQ" [card]="true">
        <div id="faq-content" [appMarkup]="page.served.content()" [forms]="true"></div>
        @if (page.served.settled()) {
          <p class="mt-4"><b>If You Didn't Find The Answer Please Contact Us</b></p>
          <a class="btn btn-primary" routerLink="/contact-us">Contact Us</a>
        }
      </app-prose-page>
    } @else if (store.is('Hestimor')) {
      <app-prose-page heading="Return and Exchange Policy" />
    } @else {
      <app-prose-page heading="How can we help you?">
        <div class="search" role="search" aria-label="Questions">
          <app-icon name="search" />
          <input
            #box
            class="form-control"
            type="search"
            name="search"
            placeholder="Search.."
            aria-label="Search the questions"
            autocomplete="off"
            (input)="page.search.set(box.value)"
          />
        </div>
        @for (entry of page.dataOptions(); track entry) {
          <app-faq-question [entry]="entry" />
        }
      </app-prose-page>
    }
  `,
  styles: `
    .search {
      position: relative;
      display: flex;
      align-items: center;
      margin-bottom: 1.5rem;
    }
    app-icon {
      position: absolute;
      left: 1rem;
      color: var(--shop-muted);
      pointer-events: none;
    }
    input {
      min-height: 3rem;
      padding-left: 2.75rem;
    }
  `,
})
export default class FaqsComponent {
  /**
   * Provided by this component, so a new visit starts with an empty search. Injecting it also
   * opens the page and requests the questions, whichever layout is shown.
   */
  protected readonly page = inject(FaqPage);
  /**
   * The template's branches run top down, and the first match wins.
   */
  protected readonly store = inject(Store);
}
