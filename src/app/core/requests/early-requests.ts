/** The requests that the page has sent before the app was there, by URL and body. */
interface PageWindow extends Window {
  earlyRequests?: Map<string, Promise<Response>>;
}

/** A request that nobody has taken over by then is one that the app does not make. */
const keptFor = 30_000;

/** A service that never answers counts as failed after this many milliseconds. */
export const patience = 60_000;

export function sendEarly(url: string, body: string): Promise<Response> {
  const headers = { 'Content-Type': 'application/json' };
  const reply = fetch(url, {
    method: 'POST',
    body,
    headers,
    credentials: 'omit',
    signal: AbortSignal.timeout(patience),
  });
  const requests = ((window as PageWindow).earlyRequests ??= new Map<string, Promise<Response>>());
  requests.set(url + body, reply);
  setTimeout(() => requests.delete(url + body), keptFor);
  return reply;
}

/** The reply to this very request, if it has left already. It is handed out once. */
export function takeEarly(url: string, body: string): Promise<Response> | undefined {
  const requests = (window as PageWindow).earlyRequests;
  const reply = requests?.get(url + body);
  requests?.delete(url + body);
  return reply;
}
