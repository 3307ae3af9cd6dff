/*
 * Guards the movement routes: a wrapped route runs only once the key in "x-api-key" and the
 * person's token in "map" have been checked, and it gets its owner from that token.
 */
import { requireKey, requirePerson, requireToken } from '../../serving/credentials';
import type { Route } from '../../serving/Service';

export const MOVEMENT_KEY = 'simulated-movement-key';

export interface Owner {
  accountId: string;
  personId: string;
}

type Parameters = Partial<Record<string, string>>;

/** Runs the route for the person whose request it is. */
export function ofPerson(
  answer: (request: Request, owner: Owner, parameters: Parameters) => ReturnType<Route>,
): Route {
  return (request, parameters) => {
    // The result isn't used, so a wrong key has to stop the request by throwing.
    requireKey(request.headers.get('x-api-key'), MOVEMENT_KEY);
    const token = request.headers.get('map');
    const personId = requirePerson(token).id;
    return answer(request, { ...requireToken(token, 'person'), personId }, parameters);
  };
}
