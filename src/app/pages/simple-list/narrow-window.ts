import { Signal } from '@angular/core';
import { windowUpTo } from '../../ui/window-width';

/** Whether the menu stands above the products instead of beside them. To be called in an injection context. */
export function narrowWindow(): Signal<boolean> {
  return windowUpTo(767.98);
}
