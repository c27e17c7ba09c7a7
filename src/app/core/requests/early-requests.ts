/** The requests that the page has sent before the app was there, by URL and body. */
interface PageWindow extends Window {
  earlyRequests?: Map<string, Promise<Response>>;
  /** Whether their replies name a picture for the first screen. */
  pictureComes?: Promise<boolean>;
}

/** A request that nobody has taken over by then is one that the app does not make. */
const keptFor = 30_000;

/** A service that never answers counts as failed after so long. */
export const requestTimeoutMs = 60_000;

export function sendEarly(url: string, body: string): Promise<Response> {
  const headers = { 'Content-Type': 'application/json' };
  const reply = fetch(url, {
    method: 'POST',
    body,
    headers,
    credentials: 'omit',
    signal: AbortSignal.timeout(requestTimeoutMs),
  });
  // the app hears of a failure when it takes the request over
  reply.catch(() => undefined);
  const requests = ((window as PageWindow).earlyRequests ??= new Map<string, Promise<Response>>());
  requests.set(url + body, reply);
  setTimeout(() => forget(url + body), keptFor);
  return reply;
}

/** What was handed out since the first screen is being drawn. */
let shared: string[] | undefined;

/**
 * The reply to this very request, if it has left already. Header and page may ask for the same while the first screen
 * is drawn, and both get it; who asks later, such as for a second try, gets none.
 */
export function takeEarly(url: string, body: string): Promise<Response> | undefined {
  const reply = (window as PageWindow).earlyRequests?.get(url + body);
  if (shared) shared.push(url + body);
  else forget(url + body);
  return reply?.then((response) => response.clone());
}

function forget(request: string): void {
  (window as PageWindow).earlyRequests?.delete(request);
}

export function expectPicture(comes: Promise<boolean>): void {
  (window as PageWindow).pictureComes = comes;
}

/**
 * Where the first screen has all its replies from the head start: resolves once it shows, after a second at the latest.
 * A customer who acts does not wait for it, and what was held leaves before what they ask for.
 */
export function firstScreenShown(): Promise<void> | undefined {
  const { pictureComes } = window as PageWindow;
  if (!pictureComes) return undefined;
  const watching = new AbortController();
  const taken: string[] = [];
  shared = taken;
  return new Promise<void>((shown) => {
    const loaded = ({ target }: Event) => {
      // it is painted within the next few frames
      if (target instanceof HTMLImageElement && target.closest('main')) setTimeout(shown, 80);
    };
    document.addEventListener('load', loaded, { capture: true, signal: watching.signal });
    for (const type of ['pointerdown', 'keydown'])
      document.addEventListener(type, () => shown(), { capture: true, signal: watching.signal });
    void pictureComes.then((comes) => comes || shown());
    setTimeout(shown, 1000);
  }).then(() => {
    watching.abort();
    shared = undefined;
    taken.forEach(forget);
  });
}
