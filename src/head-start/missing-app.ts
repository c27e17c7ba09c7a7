import { firstSlideId } from '../app/core/navigation/first-slide';

/** Without its first scripts the app can say nothing, and the window would stay white. */
export function tellMissingApp(): void {
  const listener = ({ target }: Event) => {
    if (!(target instanceof HTMLScriptElement) || target.type !== 'module') return;
    document.getElementById(firstSlideId)?.remove();
    const again = Object.assign(document.createElement('button'), {
      className: 'btn btn-outline-secondary',
      textContent: 'Try again',
      onclick: () => location.reload(),
    });
    const message = Object.assign(document.createElement('div'), { className: 'alert alert-warning' });
    message.setAttribute('role', 'alert');
    message.style.cssText =
      'display: flex; flex-wrap: wrap; gap: 0.75rem; align-items: center; justify-content: space-between; margin: 1rem';
    message.append('This page could not be loaded. ', again);
    document.querySelector('app-root')?.append(message);
  };
  // an element's own error event does not bubble
  addEventListener('error', listener, true);
}
