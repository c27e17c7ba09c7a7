/*
 * Draws one outlet as an address block: name, place, phone and a line for e-mail. The first three
 * sit in one template, which is rendered inside a link if the map input yields a URL and inside a
 * plain div if not. All of it derives from signal inputs, so a new record or map redraws the block
 * under OnPush.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OutletRecord } from '../../../catalogue/outlet-loader';
import { mailLink, webUrl } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { LongAddressComponent } from '../../../ui/long-address.component';

/** Where an outlet is and how to reach it. */
@Component({
  selector: 'app-outlet-block',
  imports: [IconComponent, LongAddressComponent, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ng-template #place>
      <p>
        <strong>{{ outlet().name }}</strong>
      </p>
      @if (outlet().address1 || town()) {
        <p>
          <app-icon name="location" />
          <span>
            @if (outlet().address1) {
              {{ outlet().address1 }},<br />
            }
            {{ town() }}
          </span>
        </p>
      }
      @if (outlet().phone) {
        <p><app-icon name="phone" />{{ outlet().phone }}</p>
      }
    </ng-template>
    <address>
      @if (mapUrl(); as url) {
        <a class="map" title="Branch Location" target="_blank" rel="noopener" [href]="url"
          ><ng-container [ngTemplateOutlet]="place"
        /></a>
      } @else {
        <div [attr.title]="feedback() ? null : 'Branch Location'"><ng-container [ngTemplateOutlet]="place" /></div>
      }
      @if (feedback()) {
        <p><app-icon name="mail" />{{ feedback() }}</p>
      } @else if (outlet().email; as email) {
        <p>
          <app-icon name="mail" /><a [href]="mailLink(email)"><app-long-address [text]="email" /></a>
        </p>
      }
    </address>
  `,
  styleUrl: './outlet-rows.scss',
  styles: `
    address {
      margin: 0;
    }
    a {
      color: inherit;
    }
    .map {
      display: block;
      text-decoration: none;
    }
    .map:hover strong {
      text-decoration: underline;
    }
  `,
})
export class OutletBlockComponent {
  /**
   * Has to be bound by the parent, since the template and `town` read its fields without checking
   * for undefined.
   */
  readonly outlet = input.required<OutletRecord>();
  /** The URL of the place on a map. */
  readonly map = input<string>();
  /** An e-mail address in place of the outlet's. */
  readonly feedback = input<string>();

  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  protected readonly mailLink = mailLink;
  /**
   * A falsy result, as for a shop without a map, selects the div in place of the link.
   */
  protected readonly mapUrl = computed(() => webUrl(this.map()));
  /**
   * Joins just the parts that exist, so no separator is left over: Indore, MP and 452000 give
   * "Indore, MP - 452000", without the state "Indore - 452000". With none of them the result is
   * empty, and the place line goes unless there is an address1.
   */
  protected readonly town = computed(() => {
    const { city, state, zipcode } = this.outlet();
    return [[city, state].filter(Boolean).join(', '), zipcode].filter(Boolean).join(' - ');
  });
}
