import { getIntState, getStoredAccessory } from '#connectivity/accessory';
import { describeError, type Logger } from '#platform/utilities';

import {
  getAudioCaptureNotPossibleReason,
  isAccessoryConnected,
  type AudioCapturePossibleReason,
} from '../../../data/band';
import type { BandWaitEvent } from './bandWaitTable';

/** Asks the band whether this reason still keeps it from listening. */
export async function askBand(
  reason: AudioCapturePossibleReason,
  log: Logger,
): Promise<BandWaitEvent> {
  let isConnected = false;
  try {
    const band = await getStoredAccessory();
    if (!band || !(await isAccessoryConnected(band))) {
      log.warn('Could not retrieve connected accessory...');
      return 'bandAway';
    }
    isConnected = true;
    const mask = await getIntState(band, 'AudioCapturePossible');
    return getAudioCaptureNotPossibleReason(mask, reason) ? 'bandBusy' : 'bandReady';
  } catch (error) {
    log.error(`Error ${describeError(error)} thrown while attempt getIntState.`);
    return isConnected ? 'bandSilent' : 'bandAway';
  }
}
