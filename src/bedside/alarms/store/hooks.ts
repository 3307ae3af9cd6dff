import { DateTime } from 'luxon';
import { useCallback, useEffect, useEffectEvent, useMemo, useReducer, useState } from 'react';

import {
  type AlarmsRegistration,
  type DeviceAlarm,
  deviceAlarmsActionCreators,
  type DeviceSettings,
  type PendingExtensions,
  registrations,
  useAlarmsRegistration,
} from '#bedside/alarm-state';
import { usePageEvent } from '#core/navigation';
import { dispatch, useStoreSelector } from '#core/store';
import { onAppStateChange, type DeviceIdentifier } from '#native';
import { createPersonCheck, usePersonChanges } from '#platform/authentication';
import { useAskAgain, useAsyncLoader } from '#platform/loading';
import {
  describeError,
  isAppActive,
  onInternetReachable,
  useBehaviorSubject,
} from '#platform/utilities';

import { Endpoint } from '../model/Endpoint';
import { servicesOf } from '../services';
import { findNextAlarm, isAlarmOn } from '../times/alarmTimes';
import { getDeviceTimeZone } from '../times/deviceZone';
import { listFailureOf } from './createAlarmChanges';
import { log } from './log';
import { operationsOf } from './operationsOf';
import { recallDevices } from './recallDevices';

const NOTHING_PENDING: PendingExtensions = {};

/**
 * The device's alarms in the store of the present registration. Undefined while the list isn't
 * known.
 */
function useDeviceAlarms({ endpointId }: Endpoint): readonly DeviceAlarm[] | undefined {
  const { storeField } = useAlarmsRegistration();
  return useStoreSelector((state) => state[storeField]?.deviceAlarms[endpointId]);
}

/** The device's settings. Undefined before the first load. */
export function useDeviceSettings({ endpointId }: Endpoint): DeviceSettings | undefined {
  const { storeField } = useAlarmsRegistration();
  return useStoreSelector((state) => state[storeField]?.deviceSettings[endpointId]);
}

/**
 * Reads the settings again for a page that depends on them. Unknown ones are marked as loading
 * meanwhile.
 */
export function useFreshDeviceSettings(endpoint: Endpoint) {
  const registration = useAlarmsRegistration();
  const { status, error, reload } = useAsyncLoader(
    useCallback(
      () => operationsOf(registration).getDeviceSettingsThunk(endpoint),
      [registration, endpoint],
    ),
  );
  const settings = useDeviceSettings(endpoint);
  const isComplete = settings !== undefined && Object.keys(settings.unread).length === 0;
  return { settings, isLoading: status === 'loading' && !isComplete, error, reload };
}

/** The device's default tone. Without it, an alarm gets a tone that all devices have. */
export function useDefaultTone(endpoint: Endpoint) {
  const registration = useAlarmsRegistration();
  const { status } = useAsyncLoader(
    useCallback(async () => {
      const { deviceSerialNumber, deviceType, endpointId } = endpoint;
      await recallDevices();
      const ensureSamePerson = createPersonCheck();
      const { notificationsApi } = servicesOf(registration);
      const tone = await notificationsApi.getDefaultTone(deviceSerialNumber, deviceType);
      ensureSamePerson();
      dispatch(deviceAlarmsActionCreators.setDefaultTone(endpointId, tone));
    }, [registration, endpoint]),
  );
  const defaultTone = useStoreSelector(
    (state) => state[registration.storeField]?.defaultTones[endpoint.endpointId],
  );
  return { defaultTone, isLoading: status === 'loading' && !defaultTone };
}

export function useAlarmsPendingToUpdate({ endpointId }: Endpoint): PendingExtensions {
  const { storeField } = useAlarmsRegistration();
  return useStoreSelector(
    (state) => state[storeField]?.alarmsPendingToUpdate[endpointId] ?? NOTHING_PENDING,
  );
}

/** The zone in which the device's alarms are shown, entered and counted. */
export const useDeviceTimeZone = (endpoint: Endpoint): string =>
  getDeviceTimeZone(useDeviceSettings(endpoint), useDeviceAlarms(endpoint));

/**
 * How long the text about the next alarm stays right: until the alarm rings, a day before that, or
 * midnight.
 */
function findNextLook(next: DateTime | undefined): number {
  const now = DateTime.now();
  const midnight = now.plus({ days: 1 }).startOf('day');
  const looks = [midnight, next, next?.minus({ days: 1 })].flatMap((look) =>
    look && look >= now ? look.toMillis() : [],
  );
  // The extra millisecond makes sure that the moment has passed.
  return Math.min(...looks) - now.toMillis() + 1;
}

interface KeptAlarms {
  /** The device's alarms. Undefined while the list isn't known. */
  alarms: readonly DeviceAlarm[] | undefined;
  next: DateTime | undefined;
  /** Why there is no newest list. It's "awaited" during another attempt. */
  missing: 'failed' | 'awaited' | undefined;
  load: () => Promise<void>;
  /** Loads the list again. Meanwhile, the last failure no longer shows. */
  reload: () => Promise<void>;
}

/**
 * Reads the list again whenever it may have changed, because other applications change alarms, too.
 */
function useKeptAlarms(registration: AlarmsRegistration, endpoint: Endpoint): KeptAlarms {
  const { endpointId } = endpoint;
  const alarms = useStoreSelector(
    (state) => state[registration.storeField]?.deviceAlarms[endpointId],
  );
  const personChanges = usePersonChanges();
  const [failure] = useBehaviorSubject(listFailureOf(endpoint));
  const [retriedFailure, setRetriedFailure] = useState<unknown>();
  const tried = failure === retriedFailure ? 'awaited' : 'failed';
  const missing = failure === undefined ? undefined : tried;
  const [looks, lookAgain] = useReducer((count: number) => count + 1, 0);
  const next = findNextAlarm(alarms ?? []);
  const nextMillis = next?.toMillis();

  const load = () =>
    operationsOf(registration)
      .getDeviceAlarms(endpoint)
      .catch((error: unknown) => log.warn(`The alarms can't be read: ${describeError(error)}`));
  const reload = () => {
    setRetriedFailure(failure);
    return load();
  };
  const onNews = useEffectEvent(() => void load());
  const onNetwork = useEffectEvent(() => void reload());

  useEffect(() => {
    onNews();
    const removers = [
      onInternetReachable(() => onNetwork()),
      onAppStateChange(() => {
        if (!isAppActive()) return;
        // The time is checked at once, because timers stop in the background.
        lookAgain();
        onNews();
      }),
    ];
    return () => removers.forEach((remove) => remove());
  }, [endpointId, personChanges]);

  useAskAgain(missing, (isNetworkBack) => {
    // A returning network already causes a load elsewhere.
    if (!isNetworkBack) void load();
  });

  useEffect(() => {
    const next = nextMillis === undefined ? undefined : DateTime.fromMillis(nextMillis);
    const timer = setTimeout(() => {
      lookAgain();
      onNews();
    }, findNextLook(next));
    return () => clearTimeout(timer);
  }, [nextMillis, looks]);

  return { alarms, next, missing, load, reload };
}

/** The device's alarms for a page. They are read again each time it comes to the front. */
export function useFreshDeviceAlarms(
  endpoint: Endpoint,
): Pick<KeptAlarms, 'alarms' | 'missing' | 'reload'> {
  const kept = useKeptAlarms(useAlarmsRegistration(), endpoint);
  usePageEvent('didFocus', () => void kept.load());
  return kept;
}

/**
 * The next ringing in the device's zone. Null if there is none, undefined while it isn't known, as
 * with an alarm that repeats in an unknown way.
 */
export function useNextAlarmTime({
  identifier,
  namespace,
}: DeviceIdentifier): DateTime | null | undefined {
  const endpoint = useMemo(() => new Endpoint(identifier, namespace), [identifier, namespace]);
  const { alarms, next } = useKeptAlarms(registrations.deviceIntegration, endpoint);
  return next ?? (alarms?.every((alarm) => !isAlarmOn(alarm)) ? null : undefined);
}
