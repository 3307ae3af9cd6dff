/** Requests that use a method for changes, but have changed nothing. */
const idle = new WeakSet<Request>();

/**
 * Marks a request as one that changes nothing, such as a POST that only asks, or a repeated change.
 */
export const changesNothing = (request: Request) => void idle.add(request);

export const hasChangedSomething = (request: Request, { ok }: Response) =>
  ok && request.method !== 'GET' && !idle.has(request);
