/*
 * Draws one padded heading and shares the HomePage that HomeTwoComponent provides.
 */
import { Component, inject } from '@angular/core';
import { HomePage } from '../home-page';

@Component({ selector: 'app-welcome', template: '<h1 class="p-4">{{ page.title }}</h1>' })
export class WelcomeComponent {
  protected readonly page = inject(HomePage);
}
