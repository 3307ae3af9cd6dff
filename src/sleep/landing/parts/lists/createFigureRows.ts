/*
 * Turns figures and their amounts into the row props of a biometric list, in the order given.
 * Title, suffix, number and spoken label are all settled here, and pressing a row opens its detail
 * page on the same time window.
 */
import type { FeatureStatusValue } from '#biometrics/data';
import type { TimeWindow } from '#platform/relative-time';
import type { BiometricRow } from '#ui/lists';

import type { SleepBiometricName } from '../../../data/summary';
import { sleepLocalization, type SleepStringKey } from '../../../strings';
import {
  compareWithUsual,
  createBiometricLockupAccessibilityLabel,
  createSleepSummaryLockupProps,
  openDetailPage,
  type SleepDetailBiometric,
} from '../../figures';
import { getBiometricDetailsGranularitySchema } from '../../graphs';

const { getString } = sleepLocalization;

interface Figure {
  key: SleepBiometricName;
  title: SleepStringKey;
  detail: SleepDetailBiometric;
  amount: FeatureStatusValue<number>;
}

/** Rows that each open the page of a figure. Figures that this person doesn't have get no row. */
export function createFigureRows(
  figures: readonly Figure[],
  timeWindow: TimeWindow,
): BiometricRow[] {
  return figures.flatMap(({ key, title, detail, amount }) => {
    // Omit removes the row, while any other status without a value keeps it and reads "No data".
    if (amount.featureStatus === 'Omit') return [];

    const value = amount.featureStatus === 'Available' ? amount.value : null;
    const { valueUnitPairs, prefixUnit } = createSleepSummaryLockupProps(value, key);
    // The suffix depends on figure and granularity: for a week, awakenings say "average" and skin
    // temperature says "highest". Where there is none, it stays unset and is not looked up.
    const { aggregationLoc, aggregationLocAccessibilityLabel } =
      getBiometricDetailsGranularitySchema(detail, timeWindow.granularity);
    // Skin temperature also gets a comparison, so a value of 1 reads "+1.8 °F, above usual". The
    // check is against null, as 0 is a real result that means "as usual".
    return {
      key,
      testID: key,
      title: getString(title),
      titleSuffix: aggregationLoc && getString(aggregationLoc),
      titleSuffixAccessibilityLabel:
        aggregationLocAccessibilityLabel && getString(aggregationLocAccessibilityLabel),
      biometricDataPairs: valueUnitPairs,
      biometricDataPairsAccessibilityLabel: createBiometricLockupAccessibilityLabel(
        value,
        key,
        valueUnitPairs[0],
      ),
      // Small like a unit, as it's no second figure.
      secondBiometricDataPairs:
        key === 'SkinTemperature' && value !== null
          ? [{ value: '', unit: compareWithUsual(value) }]
          : undefined,
      prefixUnit,
      onPress: () => openDetailPage(detail, timeWindow),
    };
  });
}
