import { createContext, useCallback, useMemo, useState, type ReactNode } from 'react';

import type { AdcScheduleFrequency, AdcTimeWindow } from '#native';
import { useAsyncLoader, useReturn } from '#platform/loading';

import { UserSettings } from '../../data/band';
import { estimateADCBatteryLifeInDays, type DaysOfUse } from './batteryLife';

interface Schedule {
  windows: readonly AdcTimeWindow[];
  isAllDay: boolean;
  frequency: AdcScheduleFrequency;
}

interface BatteryLifeEstimator {
  /** The estimated battery life in days. Null while it isn't known. */
  estimatedDaysOfUse: DaysOfUse | null;
  samplingFrequency: AdcScheduleFrequency;
  /** The schedule that the band has accepted. Null until it has been read. */
  schedule: Schedule | null;
  /** Reads the schedule again. Only defined after a failure. */
  readAgain?: () => void;
  setAdcTimeWindows: (windows: readonly AdcTimeWindow[]) => void;
  setIsAllDayScheduleEnabled: (isAllDay: boolean) => void;
  setSamplingFrequency: (frequency: AdcScheduleFrequency) => void;
}

const ignore = () => {};

/**
 * The state that the controls of a page share. Without a provider, they assume the finer capture.
 */
export const BatteryLifeEstimatorContext = createContext<BatteryLifeEstimator>({
  estimatedDaysOfUse: null,
  samplingFrequency: 'highFreq',
  schedule: null,
  setAdcTimeWindows: ignore,
  setIsAllDayScheduleEnabled: ignore,
  setSamplingFrequency: ignore,
});

/**
 * The estimated battery life for the windows and the frequency. The last figure stays until the
 * next one is known.
 */
export function useDaysOfUse(
  windows: readonly AdcTimeWindow[] | undefined,
  frequency: AdcScheduleFrequency,
  isAllDay = false,
): DaysOfUse | null {
  const load = useCallback(
    async () => (windows ? estimateADCBatteryLifeInDays(windows, frequency, isAllDay) : null),
    [windows, frequency, isAllDay],
  );
  const { value: days = null } = useAsyncLoader(load);
  const [last, setLast] = useState(days);
  if (days !== null && days !== last) setLast(days);

  return days ?? last;
}

async function readSchedule(): Promise<Schedule> {
  const [windows, isAllDay, frequency] = await Promise.all([
    UserSettings.getAdcTimeWindows(),
    UserSettings.getAllDayScheduleFlag(),
    UserSettings.getAdcScheduleFrequency(),
  ]);
  return { windows, isAllDay, frequency };
}

/** Provides the schedule to the controls of a page. */
export function BatteryLifeEstimatorProvider({ children }: { children?: ReactNode }) {
  const { status, value: stored, reload, reloadWithoutSpinner } = useAsyncLoader(readSchedule);
  // The schedule is read again on each return, because it can change on a page above this one.
  useReturn(reloadWithoutSpinner);
  // Changes show until the schedule has been read again, which begins with each of them. So an answer
  // from before a change never counts.
  const [changes, setChanges] = useState<Partial<Schedule>>({});
  const [lastStored, setLastStored] = useState(stored);
  if (stored !== lastStored) {
    setLastStored(stored);
    setChanges({});
  }
  const schedule = useMemo(() => (stored ? { ...stored, ...changes } : null), [stored, changes]);
  const samplingFrequency = schedule?.frequency ?? 'highFreq';
  const estimatedDaysOfUse = useDaysOfUse(schedule?.windows, samplingFrequency, schedule?.isAllDay);

  const value = useMemo(() => {
    function change(more: Partial<Schedule>) {
      setChanges((others) => ({ ...others, ...more }));
      reloadWithoutSpinner();
    }
    return {
      estimatedDaysOfUse,
      samplingFrequency,
      schedule,
      readAgain: status === 'error' ? reload : undefined,
      setAdcTimeWindows: (windows: readonly AdcTimeWindow[]) => change({ windows }),
      setIsAllDayScheduleEnabled: (isAllDay: boolean) => change({ isAllDay }),
      setSamplingFrequency: (frequency: AdcScheduleFrequency) => change({ frequency }),
    };
  }, [estimatedDaysOfUse, samplingFrequency, schedule, status, reload, reloadWithoutSpinner]);

  return <BatteryLifeEstimatorContext value={value}>{children}</BatteryLifeEstimatorContext>;
}
