import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Member } from '../../../catalogue/member';
import { MarkupDirective } from '../../../ui/markup.directive';

@Component({
  selector: 'app-member-about',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let profile = member().company_profile;
    @let description = member().description?.['short_desc'];
    <h2>About us</h2>
    @if (descriptionAs() === 'markup') {
      <div [appMarkup]="description" [forms]="false"></div>
    } @else {
      <p>{{ description || '-' }}</p>
    }
    <h2>Business</h2>
    <p>{{ profile?.nature_of_business || '-' }}</p>
    <h2>Services</h2>
    <p>{{ profile?.type_of_services || '-' }}</p>
    <h2>Specialization</h2>
    <p>{{ profile?.specialized_in || '-' }}</p>
  `,
  styles: `
    :host {
      display: block;
    }
    h2 {
      margin: 1.5rem 0 0.25rem;
      font-size: 1.125rem;
    }
    h2:first-child,
    p {
      margin-top: 0;
    }
    p {
      margin-bottom: 0;
    }
  `,
})
export class MemberAboutComponent {
  readonly member = input.required<Member>();
  readonly descriptionAs = input<'markup' | 'text'>('markup');
}
