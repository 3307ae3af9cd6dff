import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import type { TimeWindow } from '#platform/relative-time';
import type { BiometricRow } from '#ui/lists';

import { sleepLocalization } from '../../strings';
import {
  createBiometricLockupAccessibilityLabel,
  createLockupPropsVerbose,
  extractAccessibilityLabelFromNumberLockupValueUnitPair,
  openDetailPage,
} from '../figures';
import type { SleepLandingDataProps } from '../period';

const { getString } = sleepLocalization;

const ROWS = [
  {
    key: 'InBedDuration',
    title: 'healthdata_record_type_title_in_bed_duration',
    detail: 'timeInBed',
  },
  {
    key: 'SleepDuration',
    title: 'healthdata_record_type_title_sleep_duration',
    detail: 'timeAsleep',
  },
  {
    key: 'REMSleepDuration',
    share: 'REMSleepPercentage',
    title: 'healthdata_record_type_title_rem_sleep_duration',
    detail: 'REM',
  },
  {
    key: 'LightSleepDuration',
    share: 'LightSleepPercentage',
    title: 'healthdata_record_type_title_light_sleep_duration',
    detail: 'lightSleep',
  },
  {
    key: 'DeepSleepDuration',
    share: 'DeepSleepPercentage',
    title: 'healthdata_record_type_title_deep_sleep_duration',
    detail: 'deepSleep',
  },
] as const;

/**
 * Rows for time in bed, time asleep and the stages. In a night without stages, these read "--", but
 * keep their share.
 */
export function createStageRows(
  { amountValues, dataAggregationType, isSimplifiedSleepSession }: SleepLandingDataProps,
  timeWindow: TimeWindow,
): BiometricRow[] {
  const isAverage = dataAggregationType === 'Average';

  return ROWS.map((row) => {
    const { key, title, detail } = row;
    const isStage = 'share' in row;
    const value = isStage && isSimplifiedSleepSession ? null : valueOf(amountValues[key]);
    const { valueUnitPairs, prefixUnit } = createLockupPropsVerbose(value, key);
    const share = isStage ? valueOf(amountValues[row.share]) : null;
    const second =
      isStage && share !== null ? createLockupPropsVerbose(share, row.share).valueUnitPairs : null;

    return {
      key,
      testID: key,
      title: getString(title),
      titleSuffix: isAverage ? getString('sleep_aggregation_type_avg') : undefined,
      titleSuffixAccessibilityLabel: isAverage
        ? getString('sleep_aggregation_type_avg_accessibility_label')
        : undefined,
      prefixUnit,
      biometricDataPairs: valueUnitPairs,
      biometricDataPairsAccessibilityLabel: createBiometricLockupAccessibilityLabel(
        value,
        key,
        valueUnitPairs[0],
      ),
      secondBiometricDataPairs: second ?? undefined,
      secondBiometricDataPairsAccessibilityLabel: second
        ? extractAccessibilityLabelFromNumberLockupValueUnitPair(second[0])
        : undefined,
      onPress: () => openDetailPage(detail, timeWindow),
    };
  });
}
