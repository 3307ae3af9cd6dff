/** The same error as from the toolkit's `fetch`. */
const abortError = () => Object.assign(new Error('Aborted'), { name: 'AbortError' });

function readHeaders(request: XMLHttpRequest): Headers {
  const headers = new Headers();
  for (const line of (request.getAllResponseHeaders() ?? '').split('\r\n')) {
    const [name = '', ...value] = line.split(':');
    if (name) headers.append(name, value.join(':').trim());
  }
  return headers;
}

/**
 * Does what the toolkit's `fetch` does. That one passes each answer on by a timer, and Android runs
 * none in the background: the band's upload would wait there until somebody opens the application.
 */
export function deviceFetch(url: string, init: RequestInit = {}): Promise<Response> {
  return new Promise((resolve, reject) => {
    const { url: address, method, headers, credentials, signal } = new Request(url, init);
    if (signal.aborted) throw abortError();

    const request = new XMLHttpRequest();
    const abort = () => request.abort();
    Object.assign(request, {
      onload: () =>
        resolve(
          new Response(request.response, { status: request.status, headers: readHeaders(request) }),
        ),
      onerror: () => reject(new TypeError('Network request failed')),
      // The phone's own limit comes as this event alone.
      ontimeout: () => reject(new TypeError('Network request timed out')),
      onabort: () => reject(abortError()),
      onloadend: () => signal.removeEventListener('abort', abort),
    });
    request.open(method, address);
    request.withCredentials = credentials !== 'omit';
    request.responseType = 'blob';
    headers.forEach((value, name) => request.setRequestHeader(name, value));
    signal.addEventListener('abort', abort);
    Reflect.apply(request.send, request, [init.body ?? null]);
  });
}
