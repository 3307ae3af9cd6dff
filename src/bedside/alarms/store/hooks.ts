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
import {
  AnswerDroppedError,
  createPersonCheck,
  subscribeToPersonChange,
} from '#platform/authentication';
import { useAskAgain, useAsyncLoader } from '#platform/loading';
import { describeError, isAppActive, onInternetReachable } from '#platform/utilities';

import { Endpoint } from '../model/Endpoint';
import { servicesOf } from '../services';
import { findNextAlarm } from '../times/alarmTimes';
import { getDeviceTimeZone } from '../times/deviceZone';
import { log } from './log';
import { operationsOf } from './operationsOf';
import { recallDevices } from './recallDevices';

const NOTHING_PENDING: PendingExtensions = {};

/** Of the store of the registration around it. Nothing while the list isn't known. */
function useDeviceAlarms({ endpointId }: Endpoint): readonly DeviceAlarm[] | undefined {
  const { storeField } = useAlarmsRegistration();
  return useStoreSelector((state) => state[storeField]?.deviceAlarms[endpointId]);
}

/** Nothing before the first load. */
export function useDeviceSettings({ endpointId }: Endpoint): DeviceSettings | undefined {
  const { storeField } = useAlarmsRegistration();
  return useStoreSelector((state) => state[storeField]?.deviceSettings[endpointId]);
}

/** For a page that goes by the device's settings: read anew, and awaited while some are unknown. */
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

/** Without it, an alarm has a tone that all devices know. */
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

/** In which the device's alarms are shown, entered and counted. */
export const useDeviceTimeZone = (endpoint: Endpoint): string =>
  getDeviceTimeZone(useDeviceSettings(endpoint), useDeviceAlarms(endpoint));

/** When the screen may have to say something else: as the alarm rings, a day before, and at midnight. */
function findNextLook(next: DateTime | undefined): number {
  const now = DateTime.now();
  const midnight = now.plus({ days: 1 }).startOf('day');
  const looks = [midnight, next, next?.minus({ days: 1 })].flatMap((look) =>
    look && look >= now ? look.toMillis() : [],
  );
  // Once the moment has passed.
  return Math.min(...looks) - now.toMillis() + 1;
}

interface KeptAlarms {
  /** Nothing while the list isn't known. */
  alarms: readonly DeviceAlarm[] | undefined;
  next: DateTime | undefined;
  /** Why the latest load failed. */
  error: unknown;
  reload: () => void;
}

/** Reads the list again whenever it may have changed: other applications change alarms, too. */
function useKeptAlarms(registration: AlarmsRegistration, endpoint: Endpoint): KeptAlarms {
  const { endpointId } = endpoint;
  const alarms = useStoreSelector(
    (state) => state[registration.storeField]?.deviceAlarms[endpointId],
  );
  const [error, setError] = useState<unknown>();
  const [looks, lookAgain] = useReducer((count: number) => count + 1, 0);
  const next = findNextAlarm(alarms ?? []);
  const nextMillis = next?.toMillis();

  function reload(): void {
    operationsOf(registration)
      .getDeviceAlarms(endpoint)
      .then(
        () => setError(undefined),
        (failure: unknown) => {
          if (failure instanceof AnswerDroppedError) return;
          log.warn(`The alarms can't be read: ${describeError(failure)}`);
          setError(failure);
        },
      );
  }
  const load = useEffectEvent(reload);

  useEffect(() => {
    load();
    const removers = [
      subscribeToPersonChange(() => load()),
      onInternetReachable(() => load()),
      onAppStateChange(() => {
        if (!isAppActive()) return;
        // Timers stand still in the background.
        lookAgain();
        load();
      }),
    ];
    return () => removers.forEach((remove) => remove());
  }, [endpointId]);

  useAskAgain(error === undefined ? undefined : 'failed', (isNetworkBack) => {
    // The return of the network is heard already, whether they have failed or not.
    if (!isNetworkBack) reload();
  });

  useEffect(() => {
    const next = nextMillis === undefined ? undefined : DateTime.fromMillis(nextMillis);
    const timer = setTimeout(() => {
      lookAgain();
      load();
    }, findNextLook(next));
    return () => clearTimeout(timer);
  }, [nextMillis, looks]);

  return { alarms, next, error, reload };
}

/** For a page that shows a device's alarms: it reads them anew each time it comes to the front. */
export function useFreshDeviceAlarms(endpoint: Endpoint): Omit<KeptAlarms, 'next'> {
  const kept = useKeptAlarms(useAlarmsRegistration(), endpoint);
  usePageEvent('didFocus', kept.reload);
  return kept;
}

/** The next ringing in the device's zone, null if there is none, nothing while that isn't known. */
export function useNextAlarmTime({
  identifier,
  namespace,
}: DeviceIdentifier): DateTime | null | undefined {
  const endpoint = useMemo(() => new Endpoint(identifier, namespace), [identifier, namespace]);
  const { alarms, next } = useKeptAlarms(registrations.deviceIntegration, endpoint);
  return alarms && (next ?? null);
}
