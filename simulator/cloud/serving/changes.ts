/** Requests that look like a change and are none. */
const idle = new WeakSet<Request>();

/** To be said of a POST that only asks, and of a change that was made already. */
export const changesNothing = (request: Request) => void idle.add(request);

export const hasChangedSomething = (request: Request, { ok }: Response) =>
  ok && request.method !== 'GET' && !idle.has(request);
