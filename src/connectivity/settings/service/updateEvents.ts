/*
 * Passes the setting changes that bands report to the handlers registered for them. An event's
 * Base64 records are parsed into settings, and each setting is offered to all receivers in a
 * shared set, where a receiver ignores features other than its own. Handlers can be added before
 * or after the app-wide listener is started, but they hear nothing until it runs.
 */
import { toUint8Array } from 'js-base64';

import { addAccessoryStorageObserver } from '#connectivity/accessory';
import { addConnectivityEventListener, type Accessory } from '#native';
import { describeError } from '#platform/utilities';

import { log } from '../log';
import { isSettingOf, type AccessorySetting, type KnownFeature } from '../records/AccessorySetting';
import { parseAllDeviceSettings } from '../records/parseSettings';
import { qmtrRecorder } from './qmtrRecorder';
import { forgetSettings } from './rememberedSettings';

interface SettingUpdateEvent<Feature extends KnownFeature = KnownFeature> {
  accessoryIdentifier: string;
  setting: AccessorySetting<Feature>;
}

const receivers = new Set<(event: SettingUpdateEvent) => Promise<void>>();
let stops: (() => void)[] = [];

/** Follows a feature's changes on any band. Resolves to a function that ends it. */
export const addDeviceSettingUpdateEventHandler = qmtrRecorder.decorateAsync(
  'addDeviceSettingUpdateEventHandler',
)(async <Feature extends KnownFeature>(
  feature: Feature,
  handler: (event: SettingUpdateEvent<Feature>) => unknown,
): Promise<() => void> => {
  // As this is async, a handler that throws gives a rejected promise, which deliver logs while the
  // other receivers still get the setting.
  async function receive({ accessoryIdentifier, setting }: SettingUpdateEvent) {
    if (isSettingOf(feature, setting)) await handler({ accessoryIdentifier, setting });
  }

  receivers.add(receive);
  return () => void receivers.delete(receive);
});

/**
 * Records that can't be parsed give an empty list, so the event listener survives them and simply
 * delivers nothing.
 */
function readReport(records: string): AccessorySetting[] {
  try {
    const settings = parseAllDeviceSettings(toUint8Array(records));
    if (settings.length === 0) log.info('The band reported a setting that is unknown here.');
    return settings;
  } catch (error) {
    log.error(`The band reported a setting that can't be read: ${describeError(error)}`);
    return [];
  }
}

function deliver({ identifier }: Accessory, setting: AccessorySetting) {
  // The copy limits the round to the receivers present at its start, even if a handler adds or
  // removes one meanwhile.
  for (const receive of Array.from(receivers)) {
    receive({ accessoryIdentifier: identifier, setting }).catch((error: unknown) =>
      log.error(`A handler of feature ${setting.feature} failed: ${describeError(error)}`),
    );
  }
}

/**
 * From now on, passes changes that bands report to the handlers. When a band is removed, its
 * remembered settings are deleted.
 */
export async function addAppDeviceSettingsUpdateEventHandler(): Promise<void> {
  // Ending the earlier listeners first keeps a second call from delivering each change twice.
  for (const stop of stops) stop();
  stops = [
    addConnectivityEventListener((event) => {
      if (event.payloadType !== 'AccessorySettingEvent') return;
      for (const setting of readReport(event.payloadValue)) deliver(event.accessory, setting);
    }),
    addAccessoryStorageObserver({ onAccessoryStored() {}, onAccessoryRemoved: forgetSettings }),
  ];
}
