import { toPreviewServer } from './toPreviewServer';

/** Sends a request for `https://<host>/<path>` to the simulated services instead. */
export async function sendToPreviewServer(request: Request): Promise<Response> {
  const { url, method, headers, signal } = request;
  const hasBody = method !== 'GET' && method !== 'HEAD';
  // The phone's requests have no stream to pass on, so the body is read whole.
  const body = hasBody ? await request.arrayBuffer() : undefined;
  return fetch(toPreviewServer(url), { method, headers, body, signal });
}
