/*
 * Offers sleep summaries to other domains through `BivoData`. A listener that comes in is wrapped
 * and put on `SleepSummaryDataSilo` for the same period, and what the silo reports is reduced to
 * plain figures before it goes on. The payload type is derived from the function that builds the
 * payload, so a figure added there shows up in the declared type as well.
 */
import {
  BivoData,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  type FeatureStatusValue,
} from '#biometrics/data';
import type { DataListener } from '#platform/silo';

import {
  SleepSummaryDataSilo,
  type SleepAmount,
  type SleepBiometric,
  type SleepBiometrics,
  type SleepSummarySchema,
} from '../summary';

type BivoSleepData = ReturnType<typeof shareSummary>;

declare module '#biometrics/data' {
  interface BivoPayloads {
    sleepSummary: BivoSleepData;
  }
}

/**
 * An available feature without a value gives null, so it stays apart from an unavailable one: an
 * inner value of 82 comes out as 82, a missing one as null, and any other status as the shared
 * default.
 */
function shareFigure<Amount extends SleepAmount>(
  feature: SleepBiometric<Amount>,
): FeatureStatusValue<Amount> {
  return feature.featureStatus === 'Available'
    ? { featureStatus: 'Available', value: feature.value?.value ?? null }
    : DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
}

const shareFigures = (biometrics: SleepBiometrics) => ({
  SleepScore: shareFigure(biometrics.SleepScore),
  DeepSleepDuration: shareFigure(biometrics.DeepSleepDuration),
  InBedDuration: shareFigure(biometrics.InBedDuration),
  LightSleepDuration: shareFigure(biometrics.LightSleepDuration),
  REMSleepDuration: shareFigure(biometrics.REMSleepDuration),
  SleepAwakenings: shareFigure(biometrics.SleepAwakenings),
  SleepEfficiency: shareFigure(biometrics.SleepEfficiency),
  SleepOnsetLatency: shareFigure(biometrics.SleepOnsetLatency),
  SleepDuration: shareFigure(biometrics.SleepDuration),
  WakeAfterSleepOnsetDuration: shareFigure(biometrics.WakeAfterSleepOnsetDuration),
  SkinTemperature: shareFigure(biometrics.SkinTemperature),
  DeepSleepPercentage: shareFigure(biometrics.DeepSleepPercentage),
  REMSleepPercentage: shareFigure(biometrics.REMSleepPercentage),
  LightSleepPercentage: shareFigure(biometrics.LightSleepPercentage),
});

/** `biometrics` is null while nothing is known of the period. */
const shareSummary = (summary: SleepSummarySchema | null) => ({
  biometrics: summary && shareFigures(summary.data.biometrics),
});

/** Lets other domains follow a night. Earlier listeners are served now, and their periods load. */
export function initializeBivoSleepData(): void {
  BivoData.sleepData.initialize({
    addListener(relativeTime, listener) {
      const forward: DataListener<SleepSummarySchema> = (_, { type, data: summary }) => {
        // Converted before the type is looked at, so an error still carries the figures that came
        // with it.
        const data = shareSummary(summary);
        if (type !== 'Error') listener({ type, data });
        else listener({ type, data, error: new Error('Failed to get current week data') });
      };

      // The returned function must name the same `forward` that was added here, as the silo has
      // never been given `listener` itself.
      SleepSummaryDataSilo.addDataListener({ relativeTime }, forward);
      return () => SleepSummaryDataSilo.removeDataListener({ relativeTime }, forward);
    },
  });
}
