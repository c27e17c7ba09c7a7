/*
 * Draws Gorvella's page links either as a row or as a list behind a "Menu" button, with the
 * preparation videos as a second list inside. Each of the two lists has its own `popUp`, which
 * holds whether it is open. A click on a page closes the outer list; a click on a video closes the
 * inner list, then the outer one, and then calls `playVideo`. That method does not play anything
 * itself but puts the video into the shared `PreparationVideos`.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { FramedVideo } from '../../core/navigation/video-players';
import { IconComponent } from '../../ui/icon.component';
import { PopUpDirective } from '../pop-up.directive';
import { PreparationVideos } from './preparation-videos';

/** Gorvella's pages and its preparation videos: a row, or a list that is folded behind a button. */
@Component({
  selector: 'app-gorvella-menu',
  imports: [IconComponent, PopUpDirective, RouterLink],
  template: `
    <nav class="header-drop" aria-label="Pages" appPopUp #menu="popUp">
      <button
        #opener
        type="button"
        class="header-entry"
        [class.d-none]="!folded()"
        [attr.aria-expanded]="menu.isOpen()"
        (click)="menu.toggle()"
      >
        <app-icon name="menu" />Menu
      </button>
      <ul class="plain-list" [class]="folded() ? 'header-pop-up header-list' : 'in-a-row'" [class.open]="menu.isOpen()">
        <li><a class="list-row" routerLink="/" (click)="menu.close()">Home</a></li>
        <li><a class="list-row" routerLink="/product" (click)="menu.close()">FLOURS</a></li>
        @if (!preparation.videos()) {
          <li><a class="list-row prepare" routerLink="/zentrope" (click)="menu.close()">HOW TO PREPARE</a></li>
        } @else if (preparation.videos()?.length) {
          <li class="header-drop" appPopUp #languages="popUp">
            <button
              #toggle
              type="button"
              class="list-row prepare"
              [attr.aria-expanded]="languages.isOpen()"
              (click)="languages.toggle()"
            >
              HOW TO PREPARE<app-icon name="chevron-down" />
            </button>
            <ul
              class="plain-list languages"
              [class]="folded() ? '' : 'header-pop-up header-list open'"
              [hidden]="!languages.isOpen()"
            >
              @for (video of preparation.videos(); track $index) {
                <li>
                  <button
                    type="button"
                    class="list-row"
                    (click)="languages.close(); menu.close(); playVideo(video, folded() ? opener : toggle)"
                  >
                    Play in {{ video.language }}
                  </button>
                </li>
              }
            </ul>
          </li>
        }
        <li><a class="list-row" routerLink="/about-us" (click)="menu.close()">About Us</a></li>
        <li><a class="list-row" routerLink="/contact-us" (click)="menu.close()">Contact Us</a></li>
      </ul>
    </nav>
  `,
  styles: `
    .list-row {
      font-weight: 600;
    }
    .languages .list-row {
      padding-left: 1.5rem;
      font-weight: 400;
    }
    /* from the window's edge on, so that no sliver of the banner's arrow is left beside it to press */
    nav > .header-pop-up.open {
      left: calc(-1 * var(--header-side));
      width: max-content;
      max-width: 100vw;
    }
    .in-a-row {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
    }
    .in-a-row .list-row {
      white-space: nowrap;
    }
    .in-a-row > li > .list-row {
      min-height: 3rem;
      padding: 0 1rem;
    }
    /* the link keeps room for the arrow of the button that follows it */
    .in-a-row > li > a.prepare {
      padding-inline: 1.75rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GorvellaMenuComponent {
  /**
   * The template tells three states of `videos()` apart: without a value the entry is a plain link
   * to `/zentrope`, with an empty list it is left out, and with videos it is a button that unfolds
   * one entry per video. An empty array is truthy, so it does not fall into the first case.
   */
  protected readonly preparation = inject(PreparationVideos);
  /**
   * Chosen by the parent. When false, the "Menu" button is hidden and the languages open as a
   * pop-up of their own; when true, the whole list is the pop-up and the languages unfold within
   * it.
   */
  readonly folded = input(false);

  /** The entry is gone with its list, so the dialog gives the focus back to the button that opened the list. */
  protected playVideo(video: FramedVideo, button: HTMLElement): void {
    // Must come before the video is set, so that this button has the focus when the dialog opens.
    // The template passes "Menu" in the folded form, because the "HOW TO PREPARE" button then lies
    // in the list that has just closed and could not take the focus. In the row that button stays
    // visible and is passed itself.
    button.focus();
    this.preparation.gorvellaVideo.set(video);
  }
}
