// The checks that stand between a call of the application and a band.

import type { Accessory, ConnectivityErrorCode, WriteOptions } from '#native';

import { nativeError } from '../bridge/nativeError';
import { permissions } from '../modules/permissions';
import type { Write } from './BandEvent';
import { isConnected, type BandState } from './BandState';
import { findBand, type BandIdentity } from './models';
import { radio } from './radio';
import { dispatch, readBand } from './runBands';
import { wait } from './wait';

const ANSWER_MS = 50;

export const failure: (code: ConnectivityErrorCode) => Error = nativeError;

export function requireBand(accessory: Accessory): BandIdentity {
  const identity = findBand(accessory);
  if (!identity) throw failure('UNKNOWN_ACCESSORY');
  return identity;
}

export function requireBonded(accessory: Accessory): BandIdentity {
  const identity = requireBand(accessory);
  if (!readBand(identity).isBonded) throw failure('UNKNOWN_ACCESSORY');
  return identity;
}

/** Why the application can't use Bluetooth, if it can't. */
export function findObstacle(): ConnectivityErrorCode | undefined {
  if (!radio.get().isOn) return 'BLUETOOTH_OFF';
  return permissions.allowBluetooth() ? undefined : 'PERMISSION_DENIED';
}

export function requireBluetooth(): void {
  const obstacle = findObstacle();
  if (obstacle) throw failure(obstacle);
}

export interface OpenConnection {
  identity: BandIdentity;
  /** The band as it is now. Throws once this connection has ended, even if there is a new one. */
  read(): BandState;
}

export function requireConnection(accessory: Accessory): OpenConnection {
  requireBluetooth();
  const identity = requireBonded(accessory);
  const { connectionCount } = readBand(identity);

  function read() {
    const band = readBand(identity);
    if (isConnected(band) && band.connectionCount === connectionCount) return band;
    throw failure('NOT_CONNECTED');
  }

  read();
  return { identity, read };
}

/** Waits as long as the band takes to answer, and gives its state at that moment. */
export async function awaitAnswer(connection: OpenConnection): Promise<BandState> {
  await wait(ANSWER_MS);
  return connection.read();
}

export async function askBand<Answer>(
  accessory: Accessory,
  answer: (band: BandState, identity: BandIdentity) => Answer,
): Promise<Answer> {
  const connection = requireConnection(accessory);
  return answer(await awaitAnswer(connection), connection.identity);
}

/**
 * Writes to the band, and tells whether there was something to write. `compose` may refuse by
 * throwing, or answer undefined.
 */
export async function writeToBand(
  accessory: Accessory,
  options: WriteOptions,
  compose: (band: BandState) => Write | undefined,
): Promise<boolean> {
  if (options.deliverOnReconnect) await wait(ANSWER_MS);
  else await awaitAnswer(requireConnection(accessory));

  const identity = requireBonded(accessory);
  const write = compose(readBand(identity));
  if (write) dispatch(identity, { type: 'write', write });
  return write !== undefined;
}
