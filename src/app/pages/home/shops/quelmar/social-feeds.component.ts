/*
 * Shows a Facebook timeline and a Twitter timeline in two cards, with the addresses taken from the
 * shop's home texts. The field initializers read these texts, settle the size and build the
 * frame's address, in that order; then the constructor adds the Twitter script to the body.
 * Facebook needs only the iframe, while the Twitter card starts as an ordinary link, which remains
 * if the script does not load. The script element goes when the component is destroyed.
 */
import { ChangeDetectionStrategy, DOCUMENT, DestroyRef, Component, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { webUrl } from '../../../../core/navigation/safe-url';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { windowUpTo } from '../../../../ui/window-width';

/**
 * Stands in for a shop without timelines, so that the nested reads of facebook and twitter below
 * do not throw.
 */
const noTimelines = { facebook: { plugin: '', page: '' }, twitter: { script: '', page: '', account: '' } };

/** What the association says elsewhere, embedded from the networks themselves. */
@Component({
  selector: 'app-social-feeds',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Our Feeds from Social Media</h2>
      <div class="feeds">
        <div class="card">
          <h3>Facebook</h3>
          @if (frame) {
            <iframe
              title="Facebook"
              loading="lazy"
              scrolling="no"
              [src]="frame"
              [width]="size.width"
              [height]="size.height"
            ></iframe>
          }
        </div>
        <div class="card">
          <h3>Twitter</h3>
          <div class="timeline" [style.height.px]="size.height">
            <a
              class="twitter-timeline"
              data-theme="light"
              [attr.data-width]="size.width"
              [attr.data-height]="size.height"
              [href]="twitter.page"
              target="_blank"
              rel="noopener"
              ><app-icon name="twitter" /> Tweets by {{ twitter.account }}</a
            >
          </div>
        </div>
      </div>
    </section>
  `,
  styles: `
    .feeds {
      display: grid;
      gap: 1.5rem;
      justify-content: center;
    }
    @media (min-width: 1101px) {
      .feeds {
        grid-template-columns: repeat(2, auto);
      }
    }
    .card {
      max-width: 100%;
      height: auto;
      overflow: hidden;
    }
    h3 {
      margin: 0;
      padding: 0.75rem 1rem;
      border-bottom: 1px solid var(--shop-line);
      font-size: 1.0625rem;
    }
    iframe {
      display: block;
      max-width: 100%;
      border: 0;
    }
    .timeline {
      display: grid;
      place-content: center;
      width: 500px;
      max-width: 100%;
      overflow: auto;
      background: var(--shop-accent-soft);
    }
    .timeline app-icon {
      display: block;
      margin: 0 auto 0.75rem;
      font-size: 3rem;
    }
    @media (max-width: 600px) {
      .timeline {
        width: 300px;
      }
    }
  `,
})
export class SocialFeedsComponent {
  /**
   * Has to stay the first field: fields are set from top to bottom, and twitter and frame both
   * read it.
   */
  private readonly timelines = inject(Store).texts('home', { timelines: noTimelines }).timelines;
  protected readonly twitter = this.timelines.twitter;
  /**
   * The function is called at once, so the size is settled at creation and a later resize does not
   * change the frame's address. In a narrower space the max-width rules shrink the boxes.
   */
  protected readonly size = windowUpTo(600)() ? { width: 300, height: 400 } : { width: 500, height: 499 };
  /**
   * pageTimeline reads timelines and size, so this must come after both.
   */
  protected readonly frame = this.pageTimeline(inject(DomSanitizer));

  /**
   * inject works only while the component is being constructed, so both services are fetched here
   * and handed on.
   */
  constructor() {
    this.addWidgets(inject(DOCUMENT), inject(DestroyRef));
  }

  /**
   * Gives undefined when webUrl returns nothing usable, and the template then leaves the iframe
   * out.
   */
  private pageTimeline(sanitizer: DomSanitizer) {
    const { plugin, page } = this.timelines.facebook;
    const url = webUrl(plugin);
    if (!url) return undefined;
    const frame = new URL(url);
    // The spread of size adds width and height: 300 and 400 in a narrow window, else 500 and 499.
    // They match the iframe's own attributes, so the timeline fits its frame.
    const wishes = {
      href: page,
      tabs: 'timeline',
      ...this.size,
      small_header: true,
      adapt_container_width: true,
      hide_cover: true,
      show_facepile: true,
    };
    // set encodes the value, so the page's address can go in as it is, and it replaces a parameter
    // of the same name that the plugin address already has.
    for (const [wish, value] of Object.entries(wishes)) frame.searchParams.set(wish, String(value));
    // Angular rejects a plain string as the src of an iframe. This call skips Angular's own check,
    // so the address must have gone through webUrl before.
    return sanitizer.bypassSecurityTrustResourceUrl(frame.href);
  }

  /** The network's script turns the links that it finds into timelines, once: every opening of the page needs it anew. */
  private addWidgets(document: Document, destroyed: DestroyRef): void {
    const url = webUrl(this.timelines.twitter.script);
    if (!url) return;
    const script = document.createElement('script');
    script.async = true;
    script.src = url;
    // A script element runs only once, so each creation of the component appends a new one.
    document.body.append(script);
    // Removal keeps the elements from piling up in the body over several visits; it does not undo
    // what the script has already done.
    destroyed.onDestroy(() => script.remove());
  }
}
