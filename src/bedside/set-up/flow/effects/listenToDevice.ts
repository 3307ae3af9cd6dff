import * as v from 'valibot';

import { NocturoSetupEvent, onNocturoSetupEvent, type NocturoSetupEventName } from '#native';
import { ifReadable, parseJson, readableItemsOf } from '#platform/utilities';

import type { SetUpEvent } from '../machine/SetUpEvent';
import { log } from './telemetry';

/** The phone's own: it goes back as it came. */
const asItCame = <Value>() => v.custom<Value>((value) => value !== undefined && value !== null);

const DiscoveredDevices = v.object({
  discoveredDevices: readableItemsOf(
    'bedside devices nearby',
    v.object({
      advertisedName: v.string(),
      deviceIdentity: asItCame<string>(),
      productIndex: asItCame<number>(),
    }),
  ),
});

/** Too weak for a bar. */
const UNKNOWN_STRENGTH = -100;

const Networks = v.fallback(
  readableItemsOf(
    'Wi-Fi networks',
    v.object({
      ssid: v.string(),
      // Unknown, it may need a password.
      keyManagement: v.fallback(v.string(), ''),
      signalStrength: v.fallback(v.number(), UNKNOWN_STRENGTH),
    }),
  ),
  [],
);

const ProvisioningDetails = v.object({
  configuredNetworks: Networks,
  unrecognizedNetworks: Networks,
  deviceDetails: ifReadable(v.object({ deviceSerialNumber: ifReadable(v.string()) })),
});

/** It becomes part of a metric's name. */
const Failure = v.object({
  errorCode: v.fallback(v.pipe(v.string(), v.regex(/^\w{1,60}$/)), 'UNKNOWN_ERROR'),
});

const PARSERS: Partial<Record<NocturoSetupEventName, (json: string) => SetUpEvent | undefined>> = {
  [NocturoSetupEvent.DISCOVERED_DEVICES](json) {
    const report = parseJson(json, DiscoveredDevices);
    return report && { type: 'devicesReported', devices: report.discoveredDevices };
  },
  [NocturoSetupEvent.PROVISIONING_DETAILS](json) {
    const details = parseJson(json, ProvisioningDetails);
    return (
      details && {
        type: 'networksReported',
        configured: details.configuredNetworks,
        others: details.unrecognizedNetworks,
        serialNumber: details.deviceDetails?.deviceSerialNumber,
      }
    );
  },
  // A failure stays one, whatever its text.
  [NocturoSetupEvent.SETUP_FAILURE]: (json) => ({
    type: 'setUpFailed',
    code: parseJson(json, Failure)?.errorCode ?? 'UNKNOWN_ERROR',
  }),
  [NocturoSetupEvent.WIFI_CONNECTION_ERROR]: (json) => ({
    type: 'wifiFailed',
    code: parseJson(json, Failure)?.errorCode ?? 'UNKNOWN_ERROR',
  }),
  [NocturoSetupEvent.SETUP_COMPLETE]: () => ({ type: 'joined' }),
};

/** Turns what the phone reports into the set-up's events. Returns the function that stops it. */
export function listenToDevice(dispatch: (event: SetUpEvent) => void): () => void {
  const removers = Object.values(NocturoSetupEvent).map((name) =>
    onNocturoSetupEvent(name, (json) => {
      const parse = PARSERS[name];
      if (!parse) return;
      const event = parse(json);
      // Its text may hold anything, so only its kind is logged.
      if (event) dispatch(event);
      else log.error(`${name} can't be read`);
    }),
  );
  return () => {
    for (const remove of removers) remove();
  };
}
