import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BannerComponent } from '../../../../showcase/banner/banner.component';

const captions = [
  {
    wide: ['100% Job assured', "India's most experienced IT ", ' Infrastructure training provider'],
    narrow: ['100% Job assured', "India's most experienced IT Infrastructure", 'training provider'],
  },
  {
    wide: ['32 Years in Providing', 'Career Solution to Aspiring Professionals'],
    narrow: ['32 Years in Providing', 'More text animation'],
  },
  {
    wide: [
      'Apprenticeship Program for Freshers',
      'Apprenticeship is one year on',
      'premises training program with',
      'stipend',
    ],
    narrow: ['Learn from your home', 'More text animation'],
  },
];

@Component({
  selector: 'app-tovrin-banner',
  imports: [BannerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-banner [captions]="captions" />',
})
export class TovrinBannerComponent {
  protected readonly captions = captions;
}
