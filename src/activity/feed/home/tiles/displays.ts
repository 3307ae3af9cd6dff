/*
 * Describes how each pinned biometric looks and what a press on it does. The tiles look up their
 * entry in `PINNED_DISPLAYS`, read the figure from a day's summary with `extractFeature` and show
 * it in the entry's `unit`. A press on the points opens the activity page; the others go through
 * `openPinnedBiometricDetailPage`, which counts the click where a counter exists and then
 * navigates.
 */
import Armchair from 'lucide-react-native/icons/armchair';
import Heart from 'lucide-react-native/icons/heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import { DateTime } from 'luxon';

import type {
  ActivityBiometricName,
  ActivitySummarySchemaDay,
  QuantityFeature,
} from '#activity/data';
import type { ActivityStringKey } from '#activity/strings';
import { navigate } from '#core/navigation';
import {
  ActivityPinnedMetricIcon,
  CaloriesPinnedMetricIcon,
  StepsPinnedMetricIcon,
  type MetricUnit,
  type RivuzePinnedMetricCardProps,
} from '#home/cards';
import { createEventLogger } from '#platform/analytics';
import { wrapSvgWithColor } from '#ui/icons';
import { subjectColors } from '#ui/tokens';

import { openActivityPage } from '../../openActivityPage';
import type { PinnedBiometric } from '../cards';
import { homeFeedMetricsRecorder } from '../metrics';

interface PinnedDisplay {
  extractFeature: (day: ActivitySummarySchemaDay) => QuantityFeature;
  /**
   * The unit also decides how a 0 is treated: the tile shows `HEART_RATE` with 0 as empty, other
   * units as a figure.
   */
  unit: MetricUnit;
  headerAsset: RivuzePinnedMetricCardProps['headerAsset'];
  /** The label under the figure. The points have none, as they show the week's progress there. */
  footerKey?: ActivityStringKey;
  testID: string;
  onPress: () => void;
}

const logEvent = createEventLogger();

/**
 * Partial, as the heart rates and `noActivity` have no counter.
 */
const CLICK_COUNTERS: Partial<Record<ActivityBiometricName, string>> = {
  steps: 'pinnedBiometricClickedSteps',
  calories: 'pinnedBiometricClickedCalories',
};

function openPinnedBiometricDetailPage(biometric: ActivityBiometricName): void {
  const counter = CLICK_COUNTERS[biometric];
  // A biometric without a counter skips the analytics event as well, so its press only navigates.
  if (counter) {
    homeFeedMetricsRecorder.recordCounter(counter, 'Count', 1);
    // Not awaited, so the page opens without waiting for the event.
    void logEvent('home_feed_pinned_biometric_click', { biometric });
  }

  const now = DateTime.now();
  navigate('ActivityBiometricDetailPage', {
    biometric,
    timeZone: now.zoneName,
    initialReferenceTime: now.toISO(),
    initialTimeGranularity: 'D',
  });
}

/**
 * The `Record` type demands an entry for each `PinnedBiometric`, so a new one fails to compile
 * until it has a display here.
 */
export const PINNED_DISPLAYS: Record<PinnedBiometric, PinnedDisplay> = {
  Score: {
    extractFeature: (day) => day.biometrics.ActivityScore,
    unit: 'POINTS',
    headerAsset: ActivityPinnedMetricIcon,
    testID: 'pinned-activity-score',
    // This counts its click itself, since it doesn't pass through `openPinnedBiometricDetailPage`.
    onPress() {
      homeFeedMetricsRecorder.recordCounter('pinnedBiometricClickedScore', 'Count', 1);
      openActivityPage('D', 'feed');
    },
  },
  Steps: {
    extractFeature: (day) => day.biometrics.Steps,
    unit: 'COUNT',
    headerAsset: StepsPinnedMetricIcon,
    footerKey: 'pinned_biometric_steps_footer',
    testID: 'pinned-steps',
    onPress: () => openPinnedBiometricDetailPage('steps'),
  },
  Calories: {
    extractFeature: (day) => day.biometrics.Calories,
    unit: 'COUNT',
    headerAsset: CaloriesPinnedMetricIcon,
    footerKey: 'pinned_biometric_calories_footer',
    testID: 'pinned-calories',
    onPress: () => openPinnedBiometricDetailPage('calories'),
  },
  MaxHeartRate: {
    extractFeature: (day) => day.biometrics.MaxHeartRate,
    unit: 'HEART_RATE',
    headerAsset: wrapSvgWithColor(HeartPulse, subjectColors.activity),
    footerKey: 'pinned_biometric_max_heart_rate_footer',
    testID: 'pinned-max-heart-rate',
    onPress: () => openPinnedBiometricDetailPage('maxHeartRate'),
  },
  RestingHeartRate: {
    extractFeature: (day) => day.biometrics.RestingHeartRate,
    unit: 'HEART_RATE',
    headerAsset: wrapSvgWithColor(Heart, subjectColors.activity),
    footerKey: 'pinned_biometric_resting_heart_rate_footer',
    testID: 'pinned-resting-heart-rate',
    onPress: () => openPinnedBiometricDetailPage('restingHeartRate'),
  },
  SedentaryTime: {
    // The time without activity is an intensity duration of the day, not one of its `biometrics`,
    // and its page goes by the name `noActivity`.
    extractFeature: (day) => day.intensityDurations.None,
    unit: 'DURATION',
    headerAsset: wrapSvgWithColor(Armchair, subjectColors.activity),
    footerKey: 'pinned_biometric_sedentary_time_footer',
    testID: 'pinned-sedentary-time',
    onPress: () => openPinnedBiometricDetailPage('noActivity'),
  },
};
