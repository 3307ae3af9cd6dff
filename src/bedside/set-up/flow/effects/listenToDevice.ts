import * as v from 'valibot';

import { NocturoSetupEvent, onNocturoSetupEvent, type NocturoSetupEventName } from '#native';
import { ifReadable, parseJson, readableItemsOf } from '#platform/utilities';

import type { SetUpEvent } from '../machine/SetUpEvent';
import { log } from './telemetry';

/** A value that is returned to the phone as it came. */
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

/** The signal strength if it's unknown, which is too weak for a bar. */
const UNKNOWN_STRENGTH = -100;

const Networks = v.fallback(
  readableItemsOf(
    'Wi-Fi networks',
    v.object({
      ssid: v.string(),
      // A network whose security is unknown may need a password.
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

/** The failure's code is checked, because it becomes part of a metric's name. */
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
  // A failure counts even if its text can't be read.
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

/** Turns the phone's reports into events of the set-up. Answers a function that stops this. */
export function listenToDevice(dispatch: (event: SetUpEvent) => void): () => void {
  const removers = Object.values(NocturoSetupEvent).map((name) =>
    onNocturoSetupEvent(name, (json) => {
      const parse = PARSERS[name];
      if (!parse) return;
      const event = parse(json);
      // The report's text may contain anything, so only its kind is logged.
      if (event) dispatch(event);
      else log.error(`${name} can't be read`);
    }),
  );
  return () => {
    for (const remove of removers) remove();
  };
}
