import * as v from 'valibot';

import type { AdcScheduleFrequency, AdcTimeWindow } from '#native';
import { RemoteConfiguration } from '#platform/configuration';
import { describeError, ifReadable, Log } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import { vbmL10n } from '../../strings';
import { getTotalAdcHours } from './schedule';

const DEFAULT_HIGH_FREQ_VBM_DOU_IN_DAYS = 1;
const DEFAULT_LOW_FREQ_VBM_DOU_IN_DAYS = 2;
const DEFAULT_BIOMETRIC_DOU_IN_DAYS = 7;
/** The daily hours from which a schedule counts as listening all day. */
const DEFAULT_ADC_HOURS_PER_DAY = 14;
const FALLBACK_FACTOR = 0.83;

/** The days between two charges, as a number or a text. */
export type DaysOfUse = string | number;

const DaysSchema = v.union([v.pipe(v.string(), v.nonEmpty()), v.number()]);
// A row of the battery table. Values and whole rows may be missing, which doesn't affect the others.
const RowSchema = v.object({ lowFreq: ifReadable(DaysSchema), highFreq: ifReadable(DaysSchema) });
const VbmRemoteConfigSchema = v.object({
  scheduledHoursToDouEstimates: v.record(v.string(), ifReadable(RowSchema)),
});

const getVbmRemoteConfig = async () =>
  v.parse(VbmRemoteConfigSchema, await RemoteConfiguration.getRemoteConfiguration('RivuzeVbm-1.0'));

async function readEstimate(hours: number, frequency: AdcScheduleFrequency): Promise<DaysOfUse> {
  const { scheduledHoursToDouEstimates: rows } = await getVbmRemoteConfig();
  const days = rows[hours]?.[frequency];
  if (days === undefined) throw new Error(`No estimate for ${hours} hours at "${frequency}".`);
  return days;
}

function workOut(hours: number, defaultDays: number): string {
  const free = (DEFAULT_ADC_HOURS_PER_DAY - hours) / DEFAULT_ADC_HOURS_PER_DAY;
  const mix = free * DEFAULT_BIOMETRIC_DOU_IN_DAYS + (1 - free) * defaultDays;
  return String(Math.floor(FALLBACK_FACTOR * mix));
}

/**
 * Estimates how long the battery lasts with these windows, or when the band listens all day. Never
 * fails.
 */
export async function estimateADCBatteryLifeInDays(
  windows: readonly AdcTimeWindow[],
  frequency: AdcScheduleFrequency,
  isAllDay = false,
): Promise<DaysOfUse> {
  const defaultDays =
    frequency === 'lowFreq' ? DEFAULT_LOW_FREQ_VBM_DOU_IN_DAYS : DEFAULT_HIGH_FREQ_VBM_DOU_IN_DAYS;
  const hours = getTotalAdcHours(windows);
  if (windows.length === 0 || isAllDay || hours >= DEFAULT_ADC_HOURS_PER_DAY) {
    return String(defaultDays);
  }

  const recordRetrieval = (value: number) =>
    vbmCounterMetricsRecorder.recordCounter(
      'VbmDouEstimatesRemoteConfigRetrieval',
      'SuccessRate',
      value,
    );
  try {
    const days = await readEstimate(hours, frequency);
    recordRetrieval(1);
    return days;
  } catch (error) {
    Log.warn('BatteryLife', `The estimate is worked out: ${describeError(error)}`);
    recordRetrieval(0);
    return workOut(hours, defaultDays);
  }
}

/** The unit for a number of days: "day" or "days". */
export const retrieveDayString = (days: DaysOfUse): string =>
  vbmL10n.getString('battery_days', { count: Number(days) });
