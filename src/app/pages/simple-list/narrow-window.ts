import { Signal } from '@angular/core';
import { windowUpTo } from '../../ui/window-width';

/** Whether the menu stands above the products instead of beside them. For use where `inject` is allowed. */
export function narrowWindow(): Signal<boolean> {
  return windowUpTo(767.98);
}
