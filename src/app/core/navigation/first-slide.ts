/** The picture that index.html shows of the home page's banner, on phones, before the app is there. */
export const firstSlideId = 'first-slide';

/** The windows that are narrow enough for it. */
export const firstSlideWindows = '(max-width: 600px)';

/** Takes that picture away: as soon as `successor` can be painted in its place, or at once. */
export async function endFirstSlide(successor?: HTMLImageElement | null): Promise<void> {
  const early = document.getElementById(firstSlideId);
  if (!early) return;
  await successor?.decode().catch(() => undefined);
  early.remove();
}
