/** What a browser opens by itself: pictures, not operations. */

export interface Page {
  status: number;
  type: string;
  body: string | Uint8Array;
  headers?: Record<string, string>;
}

type Draw = (path: string) => string | undefined;

// until the drawings stand
const drawings = './pictures/draw.ts';
const { drawPicture }: { drawPicture?: Draw } = await import(drawings).catch(() => ({}));

export function pageAt(port: number, url: URL): Page | undefined {
  const path = decodeURIComponent(url.pathname).slice(1);
  if (port !== 9518 || !path.startsWith('pictures/')) return undefined;
  const body = drawPicture?.(path);
  return body === undefined ? undefined : { status: 200, type: 'image/svg+xml; charset=utf-8', body, headers: { 'Cache-Control': 'public, max-age=3600' } };
}
