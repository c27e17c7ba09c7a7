/*
 * Shows the alerts and a fixed list of headings, each with a rule beneath it. The names stand in
 * the template itself, so nothing is requested, and they must stay distinct because the loop
 * tracks by name.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { openPage } from '../../core/navigation/open-page';

/** Names three lines of business. There is no text for them yet. */
@Component({
  selector: 'app-services',
  imports: [AlertsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="visually-hidden">Services</h1>
    @for (service of ['Import', 'Whole Sale', 'Distribution']; track service) {
      <h2 class="section-heading">{{ service }}</h2>
      <hr class="mb-5" />
    }
  `,
  host: { class: 'container section' },
  styles: ':host { display: block; max-width: 54rem; }',
})
export default class ServicesComponent {
  constructor() {
    // Asks for a scroll to the top and nothing else.
    openPage({ scrollToTop: true });
  }
}
