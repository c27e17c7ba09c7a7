/*
 * Renders the about-us text that the service delivers, framed by texts from the shop's settings.
 * The opening shows at once, while the history and the site link wait until the served content has
 * settled. The content comes from the page controller, so this block has to be created under a
 * component that provides it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { webUrl } from '../../../core/navigation/safe-url';
import { Store } from '../../../core/shop/store';
import { ProsePageComponent } from '../../../showcase/prose-page.component';
import { MarkupDirective } from '../../../ui/markup.directive';
import { AboutUsPage } from '../about-us-page';
import { welcomeHeading } from './welcome-heading';

/** The served text under a welcome, with what a shop's settings put before or after it. */
@Component({
  selector: 'app-about-welcome',
  imports: [MarkupDirective, ProsePageComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-prose-page [heading]="heading">
      @if (texts.opening; as opening) {
        <div class="mb-5 text-center">
          @for (paragraph of opening.text; track $index) {
            <p>{{ paragraph }}</p>
          }
          <p>
            <span class="text-primary fw-bold">{{ opening.name }}</span> {{ opening.afterName }}
          </p>
        </div>
      }
      <div id="aboutus-content" [appMarkup]="served.content()" [forms]="true"></div>
      @if (served.settled()) {
        @if (texts.history; as history) {
          <h2>{{ history.title }}</h2>
          <p>{{ history.text }}</p>
        }
        @if (siteLink) {
          <p class="mt-4">
            <a target="_blank" rel="noopener" [href]="siteLink">Site Link - {{ website }}</a>
          </p>
        }
      }
    </app-prose-page>
  `,
})
export class WelcomeComponent {
  /**
   * Must stay the first field, since the heading, texts and link below are initialised from it.
   */
  private readonly store = inject(Store);

  protected readonly served = inject(AboutUsPage).served;
  protected readonly heading = welcomeHeading(this.store);
  protected readonly texts = this.store.texts('about');
  protected readonly website = this.store.texts('contact').website;
  /**
   * False for every shop but Dristafel, which hides the link. There the address goes through
   * `webUrl` first, while the visible label shows the website as it was written.
   */
  protected readonly siteLink = this.store.is('Dristafel') && webUrl(this.website);
}
