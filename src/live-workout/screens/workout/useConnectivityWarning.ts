import { useEffect, useEffectEvent, useReducer, useState } from 'react';

import { Connectivity } from '#connectivity/accessory';
import type { StoredAccessoryStatus } from '#core/store';
import { liveWorkoutDurations } from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { onAppStateChange } from '#native';
import { createLogger, isKnownToBeOffline, useNetworkStatus } from '#platform/utilities';

import { getDeviceLocalization } from '../parts/deviceLocalization';
import { logWorkflowEvent } from './workoutEvents';

/** In percent. A band that goes away with no more than that has run out of battery. */
const NEARLY_EMPTY = 5;

const COUNTERS = {
  bluetoothOff: 'noBluetoothErrorToast',
  batteryEmpty: 'lowBatteryErrorToast',
  bandDisconnected: 'noBandConnectedErrorToast',
  noInternet: 'noInternetErrorToast',
  pointsStale: 'scoreNotUpdatedErrorToast',
};

type Trouble = keyof typeof COUNTERS;

const log = createLogger('LiveWorkoutPage');

function describe(trouble: Trouble): string {
  switch (trouble) {
    case 'bluetoothOff':
      return liveWorkoutLocalization.getString('activity_warning_bluetooth_off_live_workout');
    case 'batteryEmpty':
      return liveWorkoutLocalization.getString('activity_warning_rossel_dies_live_workout');
    case 'bandDisconnected':
      return getDeviceLocalization().getString('activity_warning_band_disconnected_live_workout');
    case 'noInternet':
      return liveWorkoutLocalization.getString('activity_warning_no_internet_live_workout');
    case 'pointsStale':
      return liveWorkoutLocalization.getString('activity_warning_update_call_failures');
  }
}

interface WatchedConditions {
  accessoryStatus: StoredAccessoryStatus;
  /** In percent. */
  batteryLevel?: number;
  arePointsStale: boolean;
}

async function findTrouble(conditions: WatchedConditions): Promise<Trouble | undefined> {
  const { accessoryStatus, batteryLevel, arePointsStale } = conditions;
  if (!(await Connectivity.isBluetoothEnabled().catch(() => true))) return 'bluetoothOff';
  if (accessoryStatus === 'Disconnected') {
    const wasEmpty = batteryLevel !== undefined && batteryLevel <= NEARLY_EMPTY;
    return wasEmpty ? 'batteryEmpty' : 'bandDisconnected';
  }
  if (await isKnownToBeOffline()) return 'noInternet';
  return arePointsStale ? 'pointsStale' : undefined;
}

/** Follows the application into the background and, a moment late, back. */
function useAppVisits(onLeave: () => void) {
  const [isInBackground, setIsInBackground] = useState(false);
  const [visits, noteVisit] = useReducer((count: number) => count + 1, 0);
  const leave = useEffectEvent(onLeave);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const remove = onAppStateChange((state) => {
      if (state !== 'active' && state !== 'background') return;
      const isBack = state === 'active';
      void logWorkflowEvent(isBack ? 'AppForeground' : 'AppBackground');
      liveWorkoutMetrics.recordCounter(
        isBack ? 'sessionForegrounded' : 'sessionBackgrounded',
        'Count',
      );
      clearTimeout(timer);
      if (!isBack) {
        leave();
        return setIsInBackground(true);
      }
      timer = setTimeout(() => {
        setIsInBackground(false);
        noteVisit();
      }, liveWorkoutDurations.foregroundDelay);
    });
    return () => {
      clearTimeout(timer);
      remove();
    };
  }, []);

  return { isInBackground, visits };
}

/**
 * What keeps points or heart rate from coming. A trouble has to last for a moment, and what was
 * found before the application went to the background is looked for anew.
 */
export function useConnectivityWarning(conditions: WatchedConditions) {
  const { accessoryStatus, arePointsStale } = conditions;
  const [trouble, setTrouble] = useState<Trouble>();
  const { isInBackground, visits } = useAppVisits(() => setTrouble(undefined));
  const isReachable = useNetworkStatus()?.isInternetReachable;
  const find = useEffectEvent(() => findTrouble(conditions));

  useEffect(() => {
    if (isInBackground) return undefined;
    let isLatest = true;
    let known: Trouble | undefined;

    async function check() {
      const found = await find();
      if (!isLatest) return;
      setTrouble(found);
      if (!found) return;
      // Nothing tells of its end: the phone is silent about Bluetooth.
      timer = setTimeout(() => void check(), liveWorkoutDurations.warningPeriod);
      if (found === known) return;
      known = found;
      liveWorkoutMetrics.recordCounter(COUNTERS[found], 'Count');
      log.info(`The workout is warned: ${found}`);
    }

    let timer = setTimeout(() => void check(), liveWorkoutDurations.warningDelay);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [isInBackground, visits, isReachable, accessoryStatus, arePointsStale]);

  if (!trouble) return undefined;
  // Centred lines begin and end without a blank.
  return { text: describe(trouble).replace(' \n ', '\n'), stopsPoints: trouble !== 'pointsStale' };
}
