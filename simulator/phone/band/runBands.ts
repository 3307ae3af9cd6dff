// Connects the rules to the outside: the bands' stored states, their timers and the application's
// listeners.

import type { ConnectivityEvents, KeyExchangeEvents } from '#native';
import { deregisterDevice, registerDevice } from '#simulator/people';
import { simulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { onStart } from '../bridge/runningApplication';
import { sendEvent } from '../bridge/simulateModule';
import { authentication } from '../modules/authentication';
import { network } from '../modules/network';
import type { BandEvent, Surroundings, Upcoming } from './BandEvent';
import { NEW_BAND, type BandState } from './BandState';
import { ALL_BANDS, BAND, type BandIdentity } from './models';
import { radio } from './radio';
import { advance, type Announcement } from './rules/advance';
import { wait } from './wait';

const bands = simulatedState<Partial<Record<string, BandState>>>('phone.bands', () => ({
  [BAND.id]: { ...NEW_BAND, isInReach: true },
}));

/**
 * Events with a running timer. This isn't simulated state, because timers have to start again after
 * a reload.
 */
const timed = new WeakSet<Upcoming>();
const untold: [BandIdentity, Announcement][] = [];

export function readBand({ id }: BandIdentity): BandState {
  return bands.get()[id] ?? NEW_BAND;
}

/** The step's full name, such as "band Linked". Its own name also works alone, for any band. */
export const nameStep = ({ id }: BandIdentity, step: string) => `${id} ${step}`;

function surroundingsOf(identity: BandIdentity): Surroundings {
  const account = network.isOnline() ? authentication.signedInAccount() : undefined;
  return {
    identity,
    isBluetoothOn: radio.get().isOn,
    reachableAccountId: account?.id ?? null,
    now: Date.now(),
  };
}

function sendConnectivityEvent(event: ConnectivityEvents['ConnectivityEvent']): void {
  sendEvent('Connectivity', 'ConnectivityEvent', event);
}

function tell({ accessory }: BandIdentity, announcement: Announcement) {
  if (!('keys' in announcement)) return sendConnectivityEvent({ ...announcement, accessory });

  const event = { accessory, keyAvailabilityState: announcement.keys };
  sendEvent(
    'KeyExchange',
    'KeyAvailabilityStateUpdate',
    event satisfies KeyExchangeEvents['KeyAvailabilityStateUpdate'],
  );
}

/**
 * Tells listeners of events in order. A listener may call the band at once, and the events that
 * causes wait for the earlier ones.
 */
function tellInOrder(identity: BandIdentity, announcements: Announcement[]) {
  const isTelling = untold.length > 0;
  for (const announcement of announcements) untold.push([identity, announcement]);
  if (isTelling) return;

  try {
    for (const [about, announcement] of untold) tell(about, announcement);
  } finally {
    untold.length = 0;
  }
}

function updateAccount({ model, serialNumber }: BandIdentity, band: BandState) {
  if (band.linkedTo === null) return deregisterDevice(serialNumber);

  registerDevice({
    accountId: band.linkedTo,
    namespace: model.deviceType,
    identifier: serialNumber,
    deviceSoftwareVersion: String(band.firmware),
  });
}

async function bringAbout(identity: BandIdentity, track: string, upcoming: Upcoming) {
  const isStillDue = () => Object.values(readBand(identity).upcoming).includes(upcoming);
  let { type } = upcoming;

  await wait(upcoming.afterMs);
  if (upcoming.step && isStillDue()) {
    try {
      await takeStep(nameStep(identity, upcoming.step.name), () => {});
    } catch {
      type = upcoming.step.orElse;
    }
  }
  if (!isStillDue()) return;

  const band = readBand(identity);
  apply(identity, { ...band, upcoming: { ...band.upcoming, [track]: undefined } }, { type });
}

function apply(identity: BandIdentity, before: BandState, event: BandEvent) {
  const { band, announcements } = advance(before, event, surroundingsOf(identity));
  bands.update((all) => ({ ...all, [identity.id]: band }));
  if (band.linkedTo !== before.linkedTo || band.firmware !== before.firmware) {
    updateAccount(identity, band);
  }

  for (const [track, upcoming] of Object.entries(band.upcoming)) {
    if (!upcoming || timed.has(upcoming)) continue;
    timed.add(upcoming);
    void bringAbout(identity, track, upcoming);
  }
  tellInOrder(identity, announcements);
  for (const listener of changeListeners) listener(identity, before, band);
}

type ChangeListener = (identity: BandIdentity, before: BandState, after: BandState) => void;
const changeListeners = new Set<ChangeListener>();

/** Lets other modules react when a band changes. */
export function onBandChange(listener: ChangeListener): void {
  changeListeners.add(listener);
}

/** The one way to change a band. */
export function dispatch(identity: BandIdentity, event: BandEvent): void {
  apply(identity, readBand(identity), event);
}

/** Lets each bonded band check whether it can keep or make a connection. */
export function reviewConnections(): void {
  for (const identity of ALL_BANDS) {
    if (readBand(identity).isBonded) dispatch(identity, { type: 'circumstancesChanged' });
  }
}

onStart(reviewConnections);
