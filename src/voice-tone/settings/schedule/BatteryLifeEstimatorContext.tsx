import { createContext, useEffect, useMemo, useState, type ReactNode } from 'react';

import type { AdcScheduleFrequency, AdcTimeWindow } from '#native';
import { describeError, Log } from '#platform/utilities';

import { UserSettings } from '../../data/band';
import { estimateADCBatteryLifeInDays, type DaysOfUse } from './batteryLife';

interface Schedule {
  windows: readonly AdcTimeWindow[];
  isAllDay: boolean;
  frequency: AdcScheduleFrequency;
}

interface BatteryLifeEstimator {
  /** Null while it isn't known. */
  estimatedDaysOfUse: DaysOfUse | null;
  samplingFrequency: AdcScheduleFrequency;
  /** What the band has taken. Null until it has been read. */
  schedule: Schedule | null;
  /** Only when that has failed. */
  readAgain?: () => void;
  setAdcTimeWindows: (windows: readonly AdcTimeWindow[]) => void;
  setIsAllDayScheduleEnabled: (isAllDay: boolean) => void;
  setSamplingFrequency: (frequency: AdcScheduleFrequency) => void;
}

const ignore = () => {};

/** What the controls of one page share. Without a provider, they take the finer capture for granted. */
export const BatteryLifeEstimatorContext = createContext<BatteryLifeEstimator>({
  estimatedDaysOfUse: null,
  samplingFrequency: 'highFreq',
  schedule: null,
  setAdcTimeWindows: ignore,
  setIsAllDayScheduleEnabled: ignore,
  setSamplingFrequency: ignore,
});

/** Follows the windows and the frequency, and keeps the last figure until the next one is known. */
export function useDaysOfUse(
  windows: readonly AdcTimeWindow[] | undefined,
  frequency: AdcScheduleFrequency,
  isAllDay = false,
): DaysOfUse | null {
  const [days, setDays] = useState<DaysOfUse | null>(null);

  useEffect(() => {
    if (!windows) return undefined;
    let isNewest = true;
    void estimateADCBatteryLifeInDays(windows, frequency, isAllDay).then(
      (estimate) => isNewest && setDays(estimate),
    );
    return () => {
      isNewest = false;
    };
  }, [windows, frequency, isAllDay]);

  return days;
}

async function readSchedule(): Promise<Schedule> {
  const [windows, isAllDay, frequency] = await Promise.all([
    UserSettings.getAdcTimeWindows(),
    UserSettings.getAllDayScheduleFlag(),
    UserSettings.getAdcScheduleFrequency(),
  ]);
  return { windows, isAllDay, frequency };
}

/** Around each page that shows or changes when the band listens. */
export function BatteryLifeEstimatorProvider({ children }: { children?: ReactNode }) {
  const [stored, setStored] = useState<Schedule | 'failed' | null>(null);
  // Apart, since the band may take a change before what is stored has been read.
  const [changes, setChanges] = useState<Partial<Schedule>>({});
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isShown = true;
    void readSchedule()
      .catch((error: unknown) => {
        Log.error('BatteryLife', `The schedule can't be read: ${describeError(error)}`);
        return 'failed' as const;
      })
      .then((answer) => isShown && setStored(answer));
    return () => {
      isShown = false;
    };
  }, [attempt]);

  const hasFailed = stored === 'failed';
  const schedule = useMemo(
    () => (stored && stored !== 'failed' ? { ...stored, ...changes } : null),
    [stored, changes],
  );
  const samplingFrequency = schedule?.frequency ?? 'highFreq';
  const estimatedDaysOfUse = useDaysOfUse(schedule?.windows, samplingFrequency, schedule?.isAllDay);

  const value = useMemo(() => {
    const change = (more: Partial<Schedule>) => setChanges((others) => ({ ...others, ...more }));
    return {
      estimatedDaysOfUse,
      samplingFrequency,
      schedule,
      readAgain: hasFailed
        ? () => {
            setStored(null);
            setAttempt((count) => count + 1);
          }
        : undefined,
      setAdcTimeWindows: (windows: readonly AdcTimeWindow[]) => change({ windows }),
      setIsAllDayScheduleEnabled: (isAllDay: boolean) => change({ isAllDay }),
      setSamplingFrequency: (frequency: AdcScheduleFrequency) => change({ frequency }),
    };
  }, [estimatedDaysOfUse, samplingFrequency, schedule, hasFailed]);

  return <BatteryLifeEstimatorContext value={value}>{children}</BatteryLifeEstimatorContext>;
}
