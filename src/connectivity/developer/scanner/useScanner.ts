import { useEffect, useState } from 'react';

import {
  addConnectivityEventListener,
  Connectivity,
  requestBluetoothPermissions,
  type Accessory,
} from '#connectivity/accessory';
import { executeWithTimeout, toError } from '#platform/utilities';

import { pairBand, type PairingStep } from './pairBand';

const SCAN_FAILED = 'The scan failed. Check Bluetooth and its permission.';

/** A scan soon ends by itself, so it does no harm if it can't be canceled. */
const cancelScan = () => Connectivity.cancelScan().catch(() => {});

function including(bands: Accessory[], band: Accessory): Accessory[] {
  return bands.some(({ identifier }) => identifier === band.identifier) ? bands : [...bands, band];
}

export function useScanner() {
  const [scanState, setScanState] = useState<'idle' | 'scanning' | 'ended'>('idle');
  const [found, setFound] = useState<Accessory[]>([]);
  const [pairing, setPairing] = useState<{ band: Accessory; step: PairingStep }>();
  const [problem, setProblem] = useState<string>();
  const isScanning = scanState === 'scanning';

  useEffect(
    () =>
      addConnectivityEventListener(({ payloadType, payloadValue, accessory }) => {
        if (payloadType !== 'ScannerEvent') return;

        if (accessory) setFound((bands) => including(bands, accessory));
        if (payloadValue === 'Failed') setProblem(SCAN_FAILED);
        if (['Completed', 'Cancelled', 'Failed'].includes(payloadValue)) {
          setScanState((state) => (state === 'scanning' ? 'ended' : state));
        }
      }),
    [],
  );

  useEffect(() => (isScanning ? () => void cancelScan() : undefined), [isScanning]);

  async function scan() {
    setProblem(undefined);
    try {
      if (!(await requestBluetoothPermissions())) return setProblem('Bluetooth is not permitted.');
      if (!(await Connectivity.isBluetoothEnabled())) return setProblem('Bluetooth is off.');

      // A paired band doesn't show up in a scan, but may have to be paired again.
      setFound(await Connectivity.getConnectedAccessories());
      setScanState('scanning');
      await executeWithTimeout(() => Connectivity.startScan());
    } catch (error) {
      setScanState('idle');
      setProblem(toError(error).message);
    }
  }

  async function pair(band: Accessory) {
    setProblem(undefined);
    setScanState('idle');
    try {
      await pairBand(band, (step) => setPairing({ band, step }));
      setFound([]);
    } catch (error) {
      setProblem(`Pairing failed. ${toError(error).message}`);
    } finally {
      setPairing(undefined);
    }
  }

  const foundNothing = scanState === 'ended' && found.length === 0;
  return {
    isScanning,
    found,
    foundNothing,
    pairing,
    problem,
    scan,
    pair,
    stop: () => setScanState('idle'),
  };
}
