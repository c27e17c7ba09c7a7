import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { NewsletterComponent } from '../../../showcase/newsletter.component';
import { gradually } from '../../../ui/gradually';
import { IconComponent } from '../../../ui/icon.component';
import { ContactBlockComponent } from './contact-block.component';
import { FooterPicturesComponent } from './footer-pictures.component';
import { FooterSection } from './footer-section';
import { LinkListComponent } from './link-list.component';
import { PoweredByComponent } from './powered-by.component';
import { SocialIconsComponent } from './social-icons.component';

/** Draws a shop's footer from its list of sections. */
@Component({
  selector: 'app-footer-sections',
  imports: [
    ContactBlockComponent,
    FooterPicturesComponent,
    IconComponent,
    LinkListComponent,
    NewsletterComponent,
    NgComponentOutlet,
    PoweredByComponent,
    RouterLink,
    SocialIconsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './footer-sections.component.html',
  styleUrl: './footer-sections.component.scss',
})
export class FooterSectionsComponent {
  protected readonly store = inject(Store);
  readonly sections = input.required<FooterSection[]>();

  private readonly columns = computed(() =>
    this.sections().flatMap((section) => (section.kind === 'columns' ? section.columns : [])),
  );
  /** One by one: all at once, they would keep a phone from answering. */
  private readonly drawn = gradually(this.columns, () => 1, 1);
  protected readonly shown = computed(() => new Set(this.drawn()));
  /** The footer shows as a whole: it would grow under the finger of a customer who is there already. */
  protected readonly complete = computed(() => this.drawn().length === this.columns().length);
}
