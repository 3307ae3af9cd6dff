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

/**
 * A battery level in percent. If a band disconnects with no more than this, its battery is empty.
 */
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
  /** The band's battery level in percent. */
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

/** Calls back when the application goes to the background and, after a moment, when it returns. */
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
 * Finds out why points or heart rate are missing. A problem only shows if it lasts for a moment,
 * and after a return from the background it's checked again.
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
      // The phone doesn't report when Bluetooth is back, so this checks again after a while.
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
  // The lines are centered, so they have no spaces at their ends.
  return { text: describe(trouble).replace(' \n ', '\n'), stopsPoints: trouble !== 'pointsStale' };
}
