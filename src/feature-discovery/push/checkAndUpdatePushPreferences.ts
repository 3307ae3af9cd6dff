/*
 * Keeps the notifications service informed of the person's setting and of the phone's permission,
 * time zone and devices. An update gathers these, waits for the endpoint id, and sends them only
 * if they differ from what the service last accepted for that endpoint. The stored copy is removed
 * before the request and written again only after acceptance, so a failed or canceled attempt
 * makes the next update send again. Updates run in turn through queueUpdate.
 */
import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import { NativeNotifications } from '#platform/notifications';
import { describeError, retry } from '#platform/utilities';

import { getFeatureDiscoveryNotificationSetting } from '../notices/eligibility';
import { getAllDevices } from './getAllDevices';
import { getEndpointIdFromNative } from './getEndpointIdFromNative';
import { registerEndpoint, updatePreferences } from './notificationsClient';
import {
  forgetToldPreferences,
  getPreferencesFromAsyncStorage,
  queueUpdate,
  savePreferencesInAsyncStorage,
} from './preferenceStorage';
import {
  arePreferencesEqual,
  buildPreferences,
  type EndpointSettings,
  type PushEvents,
  type PushPreferences,
} from './PushPreferences';
import { log, pushMetrics } from './telemetry';

/**
 * Has to be asked again after a wait, as the answer can change while an update runs.
 */
type IsCancelled = () => boolean;

/** Ignores a failure that was already logged and counted. */
const ignore = () => {};

async function getEndpointSettings(): Promise<EndpointSettings> {
  const [devices, status] = await Promise.all([
    getAllDevices(),
    NativeNotifications.getNotificationAuthorizationStatus(),
  ]);
  // Order and duplicates are kept. Preferences are compared as text, so the same types in another
  // order count as a change.
  const types = devices.map(({ namespace }) => namespace);
  return {
    globalOptOut: status !== 'Authorized',
    locale: 'en_US',
    timeZone: DateTime.local().zoneName,
    lastKnownAttachedOrvelDevices: types.length > 0 ? types : ['NO_DEVICE'],
  };
}

/**
 * Waits for the phone's endpoint id, which arrives a while after its first start. Undefined if the
 * update is canceled.
 */
function waitForEndpointId(isCancelled: IsCancelled): Promise<string | undefined> {
  // An undefined result ends the retries at once, while a thrown error leads to the next try. The
  // base waits are 2, 4, 8, 16 and 32 s, before randomize varies them.
  return retry(async () => (isCancelled() ? undefined : getEndpointIdFromNative()), {
    retries: 5,
    factor: 2,
    minTimeout: 2000,
    randomize: true,
    onRetry: (error) => log.warn(`Retrying getting endpointId after error ${describeError(error)}`),
  });
}

/**
 * The random id is made once per update, so both attempts in sendPreferences carry the same one.
 */
function oobeEvents(completionTime: DateTime): PushEvents {
  const timeStamp = completionTime.toSeconds();
  return { [uuid()]: { eventType: 'oobe.complete', timeStamp, attributes: {}, metrics: {} } };
}

/** Sends the preferences, and returns whether the service has accepted them. */
const sendPreferences = pushMetrics.decorateAsync('updatePreferences')(async (
  endpointId: string,
  preferences: PushPreferences,
  events: PushEvents | undefined,
  isCancelled: IsCancelled,
): Promise<boolean> => {
  try {
    const { ok, status } = await updatePreferences(endpointId, preferences, events);
    // Only a 404 is worth a second attempt, after registering the endpoint for this person. Other
    // refusals, and a second 404, give false without an exception.
    if (status !== 404 || isCancelled()) return ok;

    await registerEndpoint(endpointId);
    return !isCancelled() && (await updatePreferences(endpointId, preferences, events)).ok;
  } catch (error) {
    log.error(`Error updating remote feature discovery preference ${describeError(error)}`);
    throw error;
  }
});

/**
 * Sends changed preferences to the notifications service. If the setting is null, it's read from
 * the phone.
 */
export const checkAndUpdatePushPreferences = pushMetrics.decorateAsync(
  'checkAndUpdatePushPreferences',
)((setting: boolean | null, oobeCompleteTime?: DateTime) =>
  queueUpdate(async (isCancelled) => {
    const [told, endpointSettings] = await Promise.all([
      getPreferencesFromAsyncStorage(),
      getEndpointSettings(),
    ]);
    const endpointId = await waitForEndpointId(isCancelled);
    // An explicit false is kept, as ?? replaces only null here.
    const thingsToTry = setting ?? (await getFeatureDiscoveryNotificationSetting());
    if (endpointId === undefined) return;

    const preferences = buildPreferences(told?.preferences, thingsToTry, endpointSettings);
    // A new endpoint id needs a request even with equal preferences, as the stored ones were
    // accepted for another address.
    if (told?.endpointId === endpointId && arePreferencesEqual(told.preferences, preferences)) {
      log.debug('Preferences unchanged. Skipping update preferences');
      return;
    }

    await forgetToldPreferences();
    if (isCancelled()) return;
    const events = oobeCompleteTime && oobeEvents(oobeCompleteTime);
    const isAccepted = await sendPreferences(endpointId, preferences, events, isCancelled);
    if (!isAccepted || isCancelled()) return;

    // A failed write costs only a repeated request later, so it doesn't fail the update.
    savePreferencesInAsyncStorage({ endpointId, preferences }).then(
      () => log.debug('Successfully set preferences in async storage'),
      ignore,
    );
  }),
);

/**
 * Starts an update. Nobody waits for it, as it may take minutes. After a failure, the next start
 * tries again.
 */
export function startPushPreferencesUpdate(
  occasion: 'afterOobe' | 'onMainExperience' | 'onFeatureDiscoverToggle',
  setting: boolean | null,
  oobeCompleteTime?: DateTime,
): void {
  // Each run is measured twice: under its occasion, and under the general name inside.
  const measure = pushMetrics.decorateAsync(`checkAndUpdatePushPreferences.${occasion}`);
  measure(checkAndUpdatePushPreferences)(setting, oobeCompleteTime).catch(ignore);
}
