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

/** Around each page that shows or changes when the band listens. */
export function BatteryLifeEstimatorProvider({ children }: { children?: ReactNode }) {
  const { status, value: stored, reload, reloadWithoutSpinner } = useAsyncLoader(readSchedule);
  // Who makes a voice ID from the settings chooses hours on a page above them.
  useReturn(reloadWithoutSpinner);
  // Apart, since the band may take a change before what is stored has been read.
  const [changes, setChanges] = useState<Partial<Schedule>>({});
  const [lastStored, setLastStored] = useState(stored);
  if (stored !== lastStored) {
    setLastStored(stored);
    // What is read again has them.
    if (lastStored) setChanges({});
  }
  const schedule = useMemo(() => (stored ? { ...stored, ...changes } : null), [stored, changes]);
  const samplingFrequency = schedule?.frequency ?? 'highFreq';
  const estimatedDaysOfUse = useDaysOfUse(schedule?.windows, samplingFrequency, schedule?.isAllDay);

  const value = useMemo(() => {
    const change = (more: Partial<Schedule>) => setChanges((others) => ({ ...others, ...more }));
    return {
      estimatedDaysOfUse,
      samplingFrequency,
      schedule,
      readAgain: status === 'error' ? reload : undefined,
      setAdcTimeWindows: (windows: readonly AdcTimeWindow[]) => change({ windows }),
      setIsAllDayScheduleEnabled: (isAllDay: boolean) => change({ isAllDay }),
      setSamplingFrequency: (frequency: AdcScheduleFrequency) => change({ frequency }),
    };
  }, [estimatedDaysOfUse, samplingFrequency, schedule, status, reload]);

  return <BatteryLifeEstimatorContext value={value}>{children}</BatteryLifeEstimatorContext>;
}
