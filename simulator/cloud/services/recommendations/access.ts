import { Refusal } from '../../serving/answers';
import { requirePerson } from '../../serving/credentials';
import { refuseUnsigned } from '../../serving/refuseUnsigned';
import type { Route } from '../../serving/Service';

export const REGION = 'simulated-1';
export const POOL_ID = `${REGION}:5b1d7c94-2e60-4f8a-8c35-9a4e6d20b7f1`;

/** A key for each stage of the service. The stage for development has none. */
export const KEYS = {
  production: 'simulated-recommendations-key',
  gamma: 'simulated-recommendations-key-gamma',
  beta: 'simulated-recommendations-key-beta',
};

export type Answer = (request: Request, personId: string) => ReturnType<Route>;

function requireKnownKey({ headers }: Request): void {
  const key = headers.get('x-api-key');
  if (key === null) throw new Refusal(401, 'The request has no key.');
  if (key !== '' && !Object.values(KEYS).includes(key)) {
    throw new Refusal(403, 'The key is not valid.');
  }
}

/** Runs the route for the person whose token came with the request. */
export const ofPerson =
  (answer: Answer): Route =>
  (request) => {
    requireKnownKey(request);
    return answer(request, requirePerson(request.headers.get('map')).id);
  };

/** Runs the route for other services, which sign their requests and name the person. */
export const ofAlias =
  (answer: Answer): Route =>
  async (request) => {
    requireKnownKey(request);
    const refusal = await refuseUnsigned(request, POOL_ID);
    if (refusal) return refusal;
    const alias = new URL(request.url).searchParams.get('aliasId') ?? request.headers.get('alias');
    return answer(request, alias ?? '');
  };
