import {
  defer,
  filter,
  firstValueFrom,
  ignoreElements,
  map,
  merge,
  Observable,
  tap,
  timeout,
} from 'rxjs';

import {
  addConnectivityEventListener,
  Connectivity,
  KeyExchange,
  setStoredAccessory,
  type Accessory,
  type ConnectivityEvent,
} from '#connectivity/accessory';
import type { KeyAvailabilityEvent } from '#native';
import { createCustomError, executeWithTimeout, ONE_MINUTE_MS } from '#platform/utilities';

export type PairingStep = 'bonding' | 'connecting' | 'exchangingKeys' | 'confirming' | 'linking';

const PairingError = createCustomError('PairingError');

/**
 * The time limit of each step. In some of them a person has to answer, on the phone or on the band.
 */
const STEP_LIMIT_MS = ONE_MINUTE_MS;

const LOST = 'The connection to the band failed.';

const FAILURES = new Map<unknown, string>([
  ['Failed', LOST],
  ['Disconnected', LOST],
  ['KeysUnavailable', 'Phone and band could not agree on keys.'],
  ['LinkFailed', 'The band could not be linked to the account. That needs the network.'],
]);

const bandEvents = new Observable<ConnectivityEvent>((observer) =>
  addConnectivityEventListener((event) => observer.next(event)),
);

const keyEvents = new Observable<KeyAvailabilityEvent>((observer) =>
  KeyExchange.addKeyAvailabilityStateUpdateEventListener((event) => observer.next(event)),
);

/** The reports of the band's session, its keys and its link. */
function newsOf(band: Accessory): Observable<unknown> {
  const isOfBand = ({ accessory }: { accessory?: Accessory }) =>
    accessory?.identifier === band.identifier;

  return merge(
    bandEvents.pipe(
      filter((event) => isOfBand(event)),
      filter(({ payloadType }) => payloadType === 'SessionEvent' || payloadType === 'LinkEvent'),
      map(({ payloadValue }) => payloadValue),
    ),
    keyEvents.pipe(
      filter((event) => isOfBand(event)),
      map(({ keyAvailabilityState }) => keyAvailabilityState),
    ),
  );
}

/**
 * Runs a step and waits for one of the goals. It listens first, so that no early event is missed.
 */
function waitFor(goals: unknown[], news: Observable<unknown>, act = async () => {}) {
  return firstValueFrom(
    merge(news, defer(act).pipe(ignoreElements())).pipe(
      filter((value) => {
        const failure = FAILURES.get(value);
        if (failure) throw new PairingError(failure);
        return goals.includes(value);
      }),
      timeout(STEP_LIMIT_MS),
    ),
  );
}

async function connectAndLink(band: Accessory, onStep: (step: PairingStep) => void) {
  const news = newsOf(band);

  onStep('connecting');
  await waitFor(['Connected'], news, () => Connectivity.connectAccessory(band));

  // A band that already has its keys reports no change, so this also asks for them.
  onStep('exchangingKeys');
  const keys = merge(
    news,
    defer(() => KeyExchange.queryKeyAvailabilityState(band)),
  ).pipe(tap((value) => value === 'HasKeysPendingUserConfirmation' && onStep('confirming')));
  await waitFor(['HasKeys', 'NoKeysNeeded'], keys);

  onStep('linking');
  await waitFor(['Linked'], news, () => Connectivity.linkAccessory(band));
}

/** Takes a band through all steps, and stores it. If a step fails, nothing is stored. */
export async function pairBand(
  found: Accessory,
  onStep: (step: PairingStep) => void,
): Promise<void> {
  onStep('bonding');
  const wasInUse = (await Connectivity.getAccessoryStatus(found)) === 'Connected';
  const band = await executeWithTimeout(() => Connectivity.bondAccessory(found), STEP_LIMIT_MS);

  try {
    await connectAndLink(band, onStep);
  } catch (error) {
    // This removes a half-paired band. If it fails too, only the first error is reported.
    if (!wasInUse) await Connectivity.unbondAccessory(band).catch(() => {});
    throw error;
  }
  await setStoredAccessory(band);
}
