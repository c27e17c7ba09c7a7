import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { Member } from '../../../catalogue/member';
import { FactsComponent } from './facts.component';

@Component({
  selector: 'app-contact-details',
  imports: [FactsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<h2>Contact Details:</h2><app-facts [facts]="facts()" />',
  styles: `
    :host {
      --label-width: 4.5rem;
      display: block;
    }
    h2 {
      font-size: 1.125rem;
    }
  `,
})
export class ContactDetailsComponent {
  readonly member = input.required<Member>();

  protected readonly facts = computed(() => {
    const { contact_details: contact, company_details } = this.member();
    return [
      { label: 'Contact:', value: contact?.contact_person_name },
      { label: 'Mobile:', value: contact?.mobile },
      { label: 'Email:', value: contact?.email },
      { label: 'Address:', value: company_details?.location },
    ];
  });
}
