/*
 * Resolves the bearer token of a request to its account's devices and picks one by serial number
 * and type together, so a device of another account is as absent as one that doesn't exist.
 */
import { devicesOf, type AccountDevice } from '#simulator/people';

import { requireToken } from '../../serving/credentials';

/** The devices of the account whose access token the request carries. */
export function requireAccountDevices({ headers }: Request): AccountDevice[] {
  const token = headers.get('authorization')?.replace(/^Bearer /, '') ?? null;
  return devicesOf(requireToken(token, 'account').accountId);
}

export const findDevice = (
  request: Request,
  { deviceType, serialNumber }: Record<string, string>,
) =>
  requireAccountDevices(request).find(
    ({ identifier, namespace }) => identifier === serialNumber && namespace === deviceType,
  );
