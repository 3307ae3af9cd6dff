// What each tile says of last night.

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import type { MetricValueAndUnit, RivuzePinnedMetricCardProps } from '#home/cards';

import type { SleepDaySummaryData } from '../../../data/summary';
import { selectScoreUnit } from '../../../landing/figures';
import { IconAsleep, IconAwake, IconFallAsleep, IconSleepSpace450 } from '../../../pictures';
import { sleepLocalization } from '../../../strings';
import type { PinnedBiometric } from '../cards';

const { getString } = sleepLocalization;

type TileContent = Required<
  Pick<RivuzePinnedMetricCardProps, 'footerLabel' | 'headerAsset' | 'metricValueAndUnit'>
> &
  Pick<RivuzePinnedMetricCardProps, 'spokenLabel'>;
type Day = SleepDaySummaryData | null;

const DURATIONS = {
  SleepDuration: {
    footer: 'home_feed_pinned_biometric_sleep_duration',
    headerAsset: IconAsleep,
  },
  WakeAfterSleepOnsetDuration: {
    footer: 'home_feed_pinned_biometric_wake_after_sleep_onset_duration',
    headerAsset: IconAwake,
  },
  SleepOnsetLatency: {
    footer: 'home_feed_pinned_biometric_sleep_onset_latency',
    headerAsset: IconFallAsleep,
  },
} as const;

function readDuration(day: Day, name: keyof typeof DURATIONS): MetricValueAndUnit {
  const value = valueOf(day?.biometrics[name])?.value?.value;
  return value === undefined ? { unit: 'EMPTY' } : { value, unit: 'DURATION' };
}

/** Where scores are switched off, the tile shows the time asleep. */
function extractSleepScore(day: Day): Omit<TileContent, 'headerAsset'> {
  const { SleepScore: score, SleepDuration: duration } = day?.biometrics ?? {};
  if (score?.featureStatus !== 'Available' && duration?.featureStatus === 'Available') {
    const footerLabel = getString('home_feed_pinned_biometric_time_asleep_footer');
    return { footerLabel, metricValueAndUnit: readDuration(day, 'SleepDuration') };
  }

  const value = valueOf(score)?.value?.value;
  if (value !== undefined) {
    const rating = selectScoreUnit(value);
    return {
      footerLabel: rating,
      spokenLabel: getString('home_feed_pinned_biometric_score_spoken', { rating }),
      metricValueAndUnit: { value, unit: 'POINTS' },
    };
  }
  const footerLabel = getString('home_feed_pinned_biometric_default_footer');
  return { footerLabel, metricValueAndUnit: { unit: 'EMPTY' } };
}

export function readTile(biometric: PinnedBiometric, day: Day): TileContent {
  if (biometric === 'SleepScore')
    return { ...extractSleepScore(day), headerAsset: IconSleepSpace450 };

  const { footer, headerAsset } = DURATIONS[biometric];
  const footerLabel = getString(footer);
  return { footerLabel, headerAsset, metricValueAndUnit: readDuration(day, biometric) };
}
