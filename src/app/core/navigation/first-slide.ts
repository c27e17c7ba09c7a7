/** The picture that index.html shows of the home page's banner, on phones, before the app is there. */
export const firstSlideId = 'first-slide';

/** The windows that are narrow enough for it. */
export const firstSlideWindows = '(max-width: 600px)';

/** Width to height of that picture, if it is this one and has come. */
export function firstSlideRatio(src: string | undefined): number | undefined {
  const early = document.getElementById(firstSlideId) as HTMLImageElement | null;
  return early?.naturalHeight && early.getAttribute('src') === src
    ? early.naturalWidth / early.naturalHeight
    : undefined;
}

/** Takes that picture away: as soon as `successor` can be painted in its place, or at once. */
export async function endFirstSlide(successor?: HTMLImageElement | null): Promise<void> {
  const early = document.getElementById(firstSlideId);
  if (!early) return;
  await successor?.decode().catch(() => undefined);
  early.remove();
}
