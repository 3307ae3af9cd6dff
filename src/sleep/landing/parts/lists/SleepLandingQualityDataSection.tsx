/*
 * Lists the figures that tell how calm the sleep was, each row leading to its detail page. The
 * amounts arrive with a status already, so they are only matched to the table by key before
 * createFigureRows makes the rows.
 */
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeBiometricList } from '#ui/lists';

import { sleepLocalization } from '../../../strings';
import type { SleepLandingDataProps } from '../../period';
import { createFigureRows } from './createFigureRows';

/**
 * Sets the order of the rows. The keys must exist in amountValues, and the literal types kept by
 * "as const" let the compiler check that.
 */
const FIGURES = [
  {
    key: 'SleepOnsetLatency',
    title: 'healthdata_record_type_title_sleep_onset_latency',
    detail: 'timeToSleep',
  },
  {
    key: 'WakeAfterSleepOnsetDuration',
    title: 'healthdata_record_type_title_wake_after_sleep_onset_duration',
    detail: 'timeAwake',
  },
  {
    key: 'SleepAwakenings',
    title: 'healthdata_record_type_title_sleep_awakenings',
    detail: 'awakenings',
  },
  {
    key: 'SleepEfficiency',
    title: 'healthdata_record_type_title_sleep_efficiency',
    detail: 'sleepEfficiency',
  },
  {
    key: 'SkinTemperature',
    title: 'healthdata_record_type_title_skin_temperature',
    detail: 'skinTemperature',
  },
] as const;

interface SleepLandingQualityDataSectionProps {
  timeWindow: TimeWindow;
  amountValues: SleepLandingDataProps['amountValues'];
}

export function SleepLandingQualityDataSection(props: SleepLandingQualityDataSectionProps) {
  // A figure that was left out is dropped later by its status, as happens to the skin temperature
  // on a day without one.
  const figures = FIGURES.map((one) => ({ ...one, amount: props.amountValues[one.key] }));

  return (
    <RivuzeBiometricList
      testID="biometric-list"
      headerTitle={sleepLocalization.getString('sleep_landing_sleep_quality_section_title')}
      itemProps={createFigureRows(figures, props.timeWindow)}
    />
  );
}
