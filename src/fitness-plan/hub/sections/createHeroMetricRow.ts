import { pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction, momentNow } from '#fitness-plan/base';
import {
  navigateToBodyFatDetailPage,
  navigateToMovementResultsPage,
  navigateToMuscleMassDetailPage,
  navigateToRhrBiometricDetailPage,
} from '#fitness-plan/progress';
import { getString } from '#fitness-plan/strings';
import type { BiometricRow } from '#ui/lists';
import type { ValueUnitPair } from '#ui/numbers';
import { formatAccessible, platformLocalization } from '#ui/strings';

import { fitnessPageAnalyticsEventLogger } from '../data/fitnessPageAnalyticsEventLogger';
import {
  HERO_METRIC_FORMATS,
  HERO_METRIC_TITLES,
  type HeroMetricData,
  type HeroMetricId,
  type HeroMetricResult,
} from '../data/heroMetrics';
import { getDateAsText } from '../data/weeks';

const UNIT_NAMES = ['percent', 'kilograms', 'pounds', 'heart_rate'] as const;

/** Describes a figure to screen readers, as in "72 beats per minute". */
function speak({ value, unit }: ValueUnitPair): string {
  const name = UNIT_NAMES.find(
    (each) => platformLocalization.getString(`rivuze_number_lockup_unit_${each}`) === unit,
  );
  const spokenUnit = name && getString(`rivuze_number_lockup_unit_accessible_${name}`);
  const spokenValue = formatAccessible(value);
  return spokenValue === value && unit ? `${value} ${spokenUnit ?? unit}` : spokenValue;
}

const DETAILS: Readonly<Record<HeroMetricId, (data: HeroMetricData) => void>> = {
  body_fat: () => navigateToBodyFatDetailPage(),
  weight: () => navigateToBodyFatDetailPage('WEIGHT'),
  muscle_mass: navigateToMuscleMassDetailPage,
  movement: ({ assessmentId }) => assessmentId && navigateToMovementResultsPage(assessmentId),
  resting_heart_rate: ({ date }) => navigateToRhrBiometricDetailPage(date),
};

const logPress = (metricId: HeroMetricId) =>
  fitnessPageAnalyticsEventLogger.logFitnessHeroMetricCardsEvent(metricId, 'INTERACTION');

/** Ways to get a first figure, which some phases of the hub offer. */
interface WaysToMeasure {
  hasBodyScanSheet: boolean;
  enterWeight?: () => void;
}

const inviteToScan = () => dispatchPFPAction(pfpActionCreators.setDisplayBodyScanBottomSheet(true));

/** What a press does on a row without a figure. */
function getWayToFirstFigure(
  metricId: HeroMetricId,
  { hasBodyScanSheet, enterWeight }: WaysToMeasure,
): (() => void) | undefined {
  if (metricId === 'resting_heart_rate') {
    return () => {
      logPress(metricId);
      navigateToRhrBiometricDetailPage(momentNow().startOf('day').minus({ days: 1 }));
    };
  }
  if (metricId === 'weight') return enterWeight;
  const isMeasuredByScan = metricId === 'body_fat' || metricId === 'muscle_mass';
  return isMeasuredByScan && hasBodyScanSheet ? inviteToScan : undefined;
}

const NO_WAYS: WaysToMeasure = { hasBodyScanSheet: false };

/** Creates a figure's row, with its newest value and day, or "--". */
export function createHeroMetricRow(
  metricId: HeroMetricId,
  { status, data }: HeroMetricResult,
  ways: WaysToMeasure,
): BiometricRow {
  const { valueUnitPairs, prefixUnit } = HERO_METRIC_FORMATS[metricId](data?.value);
  const row = {
    key: metricId,
    testID: metricId,
    title: getString(HERO_METRIC_TITLES[metricId]),
    prefixUnit,
    biometricDataPairs: valueUnitPairs,
    biometricDataPairsAccessibilityLabel: valueUnitPairs.map(speak).join(' '),
  };
  if (!data) {
    // The first measurement is offered only when it's known that there is none.
    const known = status === 'Success' ? ways : NO_WAYS;
    return { ...row, onPress: getWayToFirstFigure(metricId, known) };
  }

  return {
    ...row,
    titleSuffix: getDateAsText(data.date),
    titleSuffixAccessibilityLabel: getDateAsText(data.date, { accessible: true }),
    onPress() {
      if (metricId !== 'resting_heart_rate') logPress(metricId);
      DETAILS[metricId](data);
    },
  };
}
