/*
 * Lists the bedroom's figures under a heading, each row leading to its detail page. Every entry of
 * the table is joined with its amount from the biometrics, and createFigureRows turns the result
 * into rows. People without access to room data get nothing, heading included.
 */
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeBiometricList } from '#ui/lists';

import { useShouldSurfaceEnvironmentData, type SleepBiometrics } from '../../../data/summary';
import { sleepLocalization } from '../../../strings';
import { amountOf } from '../../figures';
import { createFigureRows } from './createFigureRows';

/**
 * Sets the order of the rows. In each entry, key finds the amount, title names the row and detail
 * is the page it opens.
 */
const FIGURES = [
  {
    key: 'RoomTemperature',
    title: 'healthdata_record_type_title_room_temperature',
    detail: 'roomTemperature',
  },
  {
    key: 'AmbientLightLevel',
    title: 'healthdata_record_type_title_ambient_light',
    detail: 'ambientLightLevel',
  },
  {
    key: 'LightDisturbances',
    title: 'healthdata_record_type_title_light_disturbances',
    detail: 'lightDisturbances',
  },
  {
    key: 'RoomHumidity',
    title: 'healthdata_record_type_title_room_humidity',
    detail: 'roomHumidity',
  },
] as const;

interface SleepLandingEnvironmentalDataSectionProps {
  timeWindow: TimeWindow;
  biometricFeatures: SleepBiometrics | null;
}

/** The bedroom's readings, for people with the bedside device. */
export function SleepLandingEnvironmentalDataSection({
  timeWindow,
  biometricFeatures: biometrics,
}: SleepLandingEnvironmentalDataSectionProps) {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  if (!biometrics || !canSeeRoom) return null;

  const figures = FIGURES.map((one) => ({ ...one, amount: amountOf(biometrics[one.key]) }));
  const rows = createFigureRows(figures, timeWindow);
  // Figures with the status Omit have no row. When that holds for all four, the heading would
  // stand above an empty list, so the section goes too.
  if (rows.length === 0) return null;

  return (
    <RivuzeBiometricList
      testID="biometric-list"
      headerTitle={sleepLocalization.getString('sleep_landing_sleep_environment_section_title')}
      itemProps={rows}
    />
  );
}
