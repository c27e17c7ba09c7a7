import { Component } from '@angular/core';

@Component({ selector: 'app-mini-cart', template: '' })
export class MiniCartComponent {}
