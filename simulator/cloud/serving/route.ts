/*
 * Finds the route for a request by method and path, and turns whatever happens into a response. A
 * route's answer passes through the promises kept under the same pattern. A thrown Refusal keeps
 * its status, and any other error becomes a 500.
 */
import { keepPromised, type Promised, unpromised } from '#simulator/promises';

import { json, Refusal } from './answers';
import type { Service } from './Service';

/** Answers the request with the route that fits it. */
export async function route(
  { routes, promises }: Pick<Service, 'routes' | 'promises'>,
  request: Request,
): Promise<Response> {
  const asked = `${request.method} ${new URL(request.url).pathname}`;
  try {
    // The first pattern that fits wins, so a narrow route must stand before a wider one.
    for (const [pattern, answer] of Object.entries(routes)) {
      const parameters = match(pattern, asked);
      if (!parameters) continue;
      const promised = Object.entries(promises ?? {}).find(([name]) => name === pattern)?.[1];
      // Awaiting here keeps a rejected answer inside the try, so that it becomes a response.
      return await asPromised(await answer(request, parameters), promised);
    }
    return json({ message: `Nothing answers ${asked}.` }, 404);
  } catch (error) {
    if (error instanceof Refusal) {
      return json({ ...error.fields, message: error.message }, error.status);
    }
    return json({ message: `The simulated service failed: ${String(error)}` }, 500);
  }
}

async function asPromised(answer: Response, promised?: Promised): Promise<Response> {
  if (!promised || !answer.ok || answer.status === 204 || unpromised.get() === 'sent')
    return answer;
  return json(keepPromised(await answer.json(), promised), answer.status);
}

/** The last parameter may take the rest of the path: "GET /files/:path*". */
function match(pattern: string, asked: string): Record<string, string> | undefined {
  const wanted = pattern.split('/');
  const given = asked.split('/');
  // For "GET /files/:path*" and "GET /files/a/b", the pieces from index 2 on are joined, so path
  // becomes "a/b".
  if (pattern.endsWith('*')) given.push(given.splice(wanted.length - 1).join('/'));
  if (wanted.length !== given.length) return undefined;

  const parameters: Record<string, string> = {};
  for (const [index, segment] of wanted.entries()) {
    const value = given[index];
    // An empty piece fills no parameter, so "GET /files/" doesn't fit "GET /files/:id".
    if (segment.startsWith(':') && value)
      parameters[segment.replaceAll(/^:|\*$/g, '')] = decodeURIComponent(value);
    else if (segment !== value) return undefined;
  }
  return parameters;
}
