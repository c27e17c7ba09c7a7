import { ChangeDetectionStrategy, Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppService } from '../../../../core/requests/app.service';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { Store } from '../../../../core/shop/store';
import { StoreGalleryLoader } from '../../../../catalogue/store-gallery';
import { SignOutQuestion } from '../../../../customer-forms/sign-out-question';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { IconComponent } from '../../../../ui/icon.component';
import { scrolledPast } from '../../../../ui/scrolled-past';
import { windowUpTo } from '../../../../ui/window-width';
import { HomePage } from '../../home-page';

/** The home page of Hestimor is its header, laid over full-size pictures. */
@Component({
  selector: 'app-hestimor-home-header',
  imports: [BannerComponent, IconComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './home-header.component.html',
  styleUrl: './home-header.component.scss',
  host: { '(document:keydown.escape)': 'escaped($event)' },
})
export class HestimorHomeHeaderComponent {
  protected readonly app = inject(AppService);
  protected readonly page = inject(HomePage);
  protected readonly panels = inject(HeaderPanels);
  private readonly signOutQuestion = inject(SignOutQuestion);
  private readonly ownLogo = inject(Store).config.logo;

  protected readonly narrow = windowUpTo(640);
  protected readonly scrolled = scrolledPast(0);
  protected readonly logosource = signal<string | undefined>(undefined);
  protected readonly mainMenuToggle = signal(false);
  private readonly opener = viewChild<ElementRef<HTMLElement>>('opener');
  private readonly account = viewChild<ElementRef<HTMLDetailsElement>>('account');

  constructor() {
    void this.loadLogo(inject(StoreGalleryLoader));
  }

  protected navMainMenuToggle(): void {
    this.mainMenuToggle.update((open) => !open);
  }

  /** Closes the menu that is open, and gives the focus back to what has opened it. */
  protected escaped(event: Event): void {
    const isOpen = this.mainMenuToggle() || this.account()?.nativeElement.open;
    if (!isOpen || event.defaultPrevented) return;
    event.preventDefault();
    this.mainMenuToggle.set(false);
    (this.opener()?.nativeElement ?? this.account()?.nativeElement.querySelector('summary'))?.focus();
    this.closeAccount();
  }

  /** Asks first. */
  protected initialLogout(): void {
    this.mainMenuToggle.set(false);
    // the pressed button goes with its menu, so the question hands the focus back to what opens that
    this.account()?.nativeElement.querySelector('summary')?.focus();
    this.closeAccount();
    void this.signOutQuestion.ask();
  }

  /** Unless the customer goes on inside it. Safari gives a pressed link no focus, so a focus that is only lost says nothing. */
  protected closeAccount(goal?: EventTarget | null): void {
    const account = this.account()?.nativeElement;
    if (account && !account.contains((goal ?? null) as Node | null)) account.open = false;
  }

  private async loadLogo(gallery: StoreGalleryLoader): Promise<void> {
    let logo: string | undefined;
    try {
      ({ logo } = await gallery.load());
    } catch (failure) {
      console.warn('The shop shows the logo of its settings.', failure);
    }
    this.logosource.set(logo ?? this.ownLogo);
  }
}
