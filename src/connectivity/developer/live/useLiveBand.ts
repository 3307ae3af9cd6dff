import { useState } from 'react';

import { useDebugBand, type DebugBand } from '../parts/useDebugBand';
import { NO_PAYLOAD } from './printPayload';

export const START_FAILURE = 'Error while starting live fitness data:';
export const STOP_FAILURE = 'Error while trying to stop live fitness data:';

export interface LiveBand extends DebugBand {
  /** The printout of the latest payload. */
  printout: string;
  /** The categories whose stream the band has last ended by itself. */
  stopLiveFitnessData?: string;
}

/**
 * Follows the live data of a band. `print` is called exactly once for each payload, as it arrives,
 * so it may count them and take the time.
 */
export function useLiveBand(print: (payload: string, ask: DebugBand['ask']) => string): LiveBand {
  const [printout, setPrintout] = useState(NO_PAYLOAD);
  const [stopLiveFitnessData, setStopped] = useState<string>();
  const band = useDebugBand({
    blocks: ['deviceInformation', 'firmwareInformation'],
    onEvent({ payloadType, payloadValue }, { ask }) {
      if (payloadType === 'LiveFitnessDataEvent') setPrintout(print(payloadValue, ask));
      if (payloadType === 'StopLiveFitnessDataEvent') setStopped(payloadValue.join());
    },
  });

  return { ...band, printout, stopLiveFitnessData };
}
