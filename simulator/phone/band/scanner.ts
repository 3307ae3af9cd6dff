import type { ScannerEventValue } from '#native';
import { simulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { onKill } from '../bridge/runningApplication';
import { sendEvent } from '../bridge/simulateModule';
import { permissions } from '../modules/permissions';
import { isOnAir, isPaired } from './BandState';
import { ALL_BANDS, OTHER_BANDS, type BandIdentity } from './models';
import { findObstacle } from './reachBand';
import { nameStep, readBand } from './runBands';
import { wait } from './wait';

const FIRST_FIND_MS = 500;
const ADVERTISING_MS = 100;
const SCAN_MS = 10_000;

/** The bands that the running scan has found. */
type Scan = Set<BandIdentity>;

const running = simulatedState<Scan | null>('phone.scan', () => null, { fleeting: true });

onKill(() => running.set(null));

export const isScanning = () => running.get() !== null;

/** The bands that a scan can find. Paired ones don't advertise. */
export function listAdvertisingBands(): BandIdentity[] {
  return ALL_BANDS.filter((identity) => {
    const band = readBand(identity);
    return isOnAir(band) && !isPaired(band);
  });
}

function report(payloadValue: ScannerEventValue, found?: BandIdentity) {
  const accessory = found?.accessory ?? null;
  sendEvent('Connectivity', 'ConnectivityEvent', {
    payloadType: 'ScannerEvent',
    payloadValue,
    accessory,
  });
}

export function endScan(how: 'Completed' | 'Cancelled' | 'Failed'): void {
  if (!isScanning()) return;
  running.set(null);
  report(how);
}

/** Reports a band to the scan: other people's again and again, the person's own once, as a step. */
async function comeAcross(scan: Scan, identity: BandIdentity) {
  if (!OTHER_BANDS.includes(identity)) {
    if (scan.has(identity)) return;
    scan.add(identity);
    try {
      await takeStep(nameStep(identity, 'AccessoryFound'), () => {});
    } catch {
      return;
    }
  }
  if (running.get() === scan) report('AccessoryFound', identity);
}

async function listen(scan: Scan) {
  await wait(FIRST_FIND_MS);
  for (let elapsed = FIRST_FIND_MS; running.get() === scan; elapsed += ADVERTISING_MS) {
    if (elapsed >= SCAN_MS) return endScan('Completed');
    for (const identity of listAdvertisingBands()) void comeAcross(scan, identity);
    await wait(ADVERTISING_MS);
  }
}

/** A new scan takes the place of a running one. */
export function startScan(): void {
  const scan: Scan = new Set();
  running.set(scan);
  if (findObstacle() || !permissions.allowSearch()) return endScan('Failed');

  void listen(scan);
  report('Started');
}
