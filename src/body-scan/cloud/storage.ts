import type { EasLocation } from './types';

interface Transfer {
  networkThroughput: number;
}

/** Not built yet. Sends a file of the phone into a session's storage. */
export async function putEphemeralColdraObject(
  _location: EasLocation,
  _fileUri: string,
): Promise<Transfer> {
  throw new Error('Not built yet');
}

/** Not built yet. */
export async function putEphemeralColdraObjectContent(
  _location: EasLocation,
  _text: string,
): Promise<Transfer> {
  throw new Error('Not built yet');
}

/** Not built yet. Brings a file of a session's storage to that path. */
export async function downloadEphemeralColdraObject(
  _location: EasLocation,
  _path: string,
): Promise<void> {
  throw new Error('Not built yet');
}
