/** Where `npm start` serves the services. Android needs `adb reverse tcp:5173 tcp:5173` first. */
const CLOUD = 'http://127.0.0.1:5173/cloud/';

/** Sends a request for `https://<host>/<path>` to the simulated services instead. */
export async function sendToPreviewServer(request: Request): Promise<Response> {
  const { url, method, headers, signal } = request;
  const hasBody = method !== 'GET' && method !== 'HEAD';
  // The phone's requests have no stream to hand on.
  const body = hasBody ? await request.arrayBuffer() : undefined;
  return fetch(url.replace(/^https?:\/\//, CLOUD), { method, headers, body, signal });
}
