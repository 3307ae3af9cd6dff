import * as v from 'valibot';

import {
  addConnectivityEventListener,
  KeyExchange,
  type Accessory,
  type ConnectivityEvent,
} from '#connectivity/accessory';

import type { PairingEvent } from '../machine/vocabulary';
import { count, log } from './telemetry';

const KnownKeys = v.picklist([
  'KeyNecessityUnknown',
  'PendingKeyExchange',
  'PendingKeyRotation',
  'HasKeysPendingUserConfirmation',
  'NoKeysNeeded',
  'HasKeys',
  'KeysUnavailable',
]);

function reportUnexpected(kind: string, metric: string, value: string): void {
  log.warn(`Unexpected ${kind} event received: ${value}`);
  count(metric);
}

function handleScannerEvent(value: string, band?: Accessory): PairingEvent | void {
  switch (value) {
    case 'Started':
    case 'AccessoryFound':
      return band && { type: 'bandFound', band };
    case 'Completed':
      return { type: 'scanCompleted' };
    case 'Cancelled':
      return { type: 'scanCancelled' };
    case 'Failed':
      return { type: 'scanFailed' };
    default:
      return reportUnexpected('scanner', 'UnexpectedScannerEvent', value);
  }
}

function handleSessionEvent(value: string): PairingEvent | void {
  switch (value) {
    case 'Connected':
      return { type: 'sessionConnected' };
    case 'Released':
    case 'Failed':
      return { type: 'sessionFailed' };
    case 'Created':
    case 'Disconnected':
    case 'Disposed':
    case 'TransportChanged':
      return undefined;
    default:
      return reportUnexpected('session', 'UnexpectedSessionEvent', value);
  }
}

function handleLinkEvent(value: string): PairingEvent | void {
  switch (value) {
    case 'Linked':
      return { type: 'linked' };
    case 'LinkFailed':
      return { type: 'linkFailed' };
    case 'Unlinked':
    case 'UnlinkFailed':
      return count('Unlink', Number(value === 'Unlinked'));
    default:
      return reportUnexpected('link', 'UnexpectedLinkEvent', value);
  }
}

function handleKeyAvailabilityEvent(keys: string): PairingEvent | void {
  if (v.is(KnownKeys, keys)) return { type: 'keysChanged', keys };
  return reportUnexpected('key availability', 'UnexpectedKeyEvent', keys);
}

const HANDLERS = {
  session: handleSessionEvent,
  link: handleLinkEvent,
  'key availability': handleKeyAvailabilityEvent,
};

/** Converts the phone's reports to the machine's events. Returns a function that ends this. */
export function listenToBands(
  getChosenBand: () => Accessory | undefined,
  dispatch: (event: PairingEvent) => void,
): () => void {
  function forward(event: PairingEvent | void) {
    if (event) dispatch(event);
  }

  function onBandEvent(kind: keyof typeof HANDLERS, band: Accessory, value: string) {
    log.info(`Received ${kind} event: ${value}`);
    // The answer to an unlink arrives when its band isn't the chosen one any more.
    const isOurs = band.identifier === getChosenBand()?.identifier || value.startsWith('Unlink');
    if (!isOurs) return;

    log.info(`About to handle ${kind} event: ${value}`);
    forward(HANDLERS[kind](value));
  }

  function onConnectivityEvent({ payloadType, accessory, payloadValue }: ConnectivityEvent) {
    if (payloadType === 'ScannerEvent') forward(handleScannerEvent(payloadValue, accessory));
    if (payloadType === 'SessionEvent') onBandEvent('session', accessory, payloadValue);
    if (payloadType === 'LinkEvent') onBandEvent('link', accessory, payloadValue);
  }

  const removers = [
    addConnectivityEventListener(onConnectivityEvent),
    KeyExchange.addKeyAvailabilityStateUpdateEventListener((event) =>
      onBandEvent('key availability', event.accessory, event.keyAvailabilityState),
    ),
  ];
  log.info('Started to listen to Bluetooth connectivity & key availability events.');

  return () => {
    for (const remove of removers) remove();
    log.info('Stopped listeneing to Bluetooth connectivity & key availability events');
  };
}
