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

/** For each step: in some of them a person has to answer, on the phone or on the band. */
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

/** What the band reports of its session, its keys and its link. */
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

/** Listens before it acts, so that no early news is missed. */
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

  // A band that has its keys already reports no change.
  onStep('exchangingKeys');
  const keys = merge(
    news,
    defer(() => KeyExchange.queryKeyAvailabilityState(band)),
  ).pipe(tap((value) => value === 'HasKeysPendingUserConfirmation' && onStep('confirming')));
  await waitFor(['HasKeys', 'NoKeysNeeded'], keys);

  onStep('linking');
  await waitFor(['Linked'], news, () => Connectivity.linkAccessory(band));
}

/** Takes a band through all steps, and makes it the stored one. A failure stores nothing. */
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
    // No half-paired band stays behind. If that fails too, the first failure is the one to tell.
    if (!wasInUse) await Connectivity.unbondAccessory(band).catch(() => {});
    throw error;
  }
  await setStoredAccessory(band);
}
