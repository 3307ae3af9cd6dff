/*
 * Turns the service's summary of a day, week or month into the figures that the screens read. Each
 * figure goes one of three ways: read plainly, read unless a treatment or the service's switch
 * makes it unavailable, or passed through the gated helpers. A null summary is accepted throughout
 * and leads to empty or omitted figures, not to an error.
 */
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
} from '#biometrics/data';

import type { SleepFgsOverrideValues } from '../treatments/createFgsOverrideValues';
import { extractGatedFeatureQuantity, extractGatedFeatureWithTransformer } from './gatedFeatures';
import type { AnySummary, ServiceFigure, ServiceRoomReading, SwitchedFigure } from './queries';
import { thresholdOf } from './scoreThresholds';
import type { SleepBiometric, SleepBiometrics, SleepScoreAmount } from './SleepSummarySchema';
import { available, toBiometric } from './values';

type Summary = AnySummary | null;
type Overrides = SleepFgsOverrideValues | null;

function extractQuantity(summary: Summary, field: ServiceFigure): SleepBiometric {
  const amount = summary?.[field]?.amount;
  // Fractions are dropped, so 412.9 becomes 412. The check on the type keeps a real 0, which a
  // check for truth would turn into null.
  return toBiometric(typeof amount === 'number' ? Math.floor(amount) : null);
}

/** Whether the service has switched a figure off. If it sends a value anyway, the value shows. */
function isSwitchedOff(summary: Summary, field: SwitchedFigure): boolean {
  if (typeof summary?.[field]?.amount === 'number') return false;
  // Only an explicit false switches a figure off. A missing switch, or no summary at all, leaves
  // it available, though perhaps empty.
  return summary?.sleepSummaryFeatures?.[field]?.enabled === false;
}

export function extractFeatureQuantityFeature(
  summary: Summary,
  field: SwitchedFigure,
  overrides: Overrides,
): SleepBiometric {
  const override = overrides?.[field];
  // An override outranks the service's switch in both directions: 'Unavailable' hides a figure
  // that has a value, and any other override shows one that is switched off.
  const isUnavailable = override ? override === 'Unavailable' : isSwitchedOff(summary, field);
  return isUnavailable ? DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS : extractQuantity(summary, field);
}

/** A treatment can take the score away, but not bring back one that the service has switched off. */
function extractSleepScoreFeatureQuantityFeature(
  summary: Summary,
  overrides: Overrides,
): SleepBiometric<SleepScoreAmount> {
  // The overrides are passed on only when they hide the score. Otherwise null goes in, and the
  // service's switch decides alone.
  const isTakenAway = overrides?.sleepScore === 'Unavailable';
  const score = extractFeatureQuantityFeature(
    summary,
    'sleepScore',
    isTakenAway ? overrides : null,
  );
  if (score.featureStatus !== 'Available') return score;

  const amount = score.value?.value;
  // `amount` is an object or null, so a score of 0 still gets its threshold, while a missing score
  // stays available with a null value.
  return available({ value: amount ? { ...amount, threshold: thresholdOf(amount.value) } : null });
}

function extractSkinTemperature(summary: Summary): SleepBiometric {
  // Weeks, months and a missing summary have no skin temperature of this kind, so the figure is
  // omitted.
  if (summary?.__typename !== 'DailySleepSummary') return DEFAULT_HAS_OMIT_FEATURE_STATUS;

  return extractGatedFeatureWithTransformer(
    summary.skinTemperature,
    'SkinTemperature',
    ({ deviationDuringSleep }) => {
      const amount = deviationDuringSleep?.amount;
      // Unlike the other quantities, a deviation isn't floored here, as 0.4 would become 0 and
      // -0.4 would become -1. A missing one is omitted, not shown as empty.
      return typeof amount === 'number' ? toBiometric(amount) : DEFAULT_HAS_OMIT_FEATURE_STATUS;
    },
  );
}

/**
 * The helpers bind the summary and the overrides, so the choice of helper settles how a figure may
 * vanish. `plain` and `room` ignore the overrides entirely.
 */
export function extractBiometrics(summary: Summary, overrides: Overrides): SleepBiometrics {
  const plain = (field: ServiceFigure) => extractQuantity(summary, field);
  const switched = (field: SwitchedFigure) =>
    extractFeatureQuantityFeature(summary, field, overrides);
  const room = (field: ServiceRoomReading) => extractGatedFeatureQuantity(summary, field);

  return {
    SleepScore: extractSleepScoreFeatureQuantityFeature(summary, overrides),
    DeepSleepDuration: switched('deepSleepDuration'),
    LightSleepDuration: switched('lightSleepDuration'),
    REMSleepDuration: switched('remSleepDuration'),
    UnknownSleepDuration: switched('unknownSleepDuration'),
    SleepOnsetLatency: switched('sleepOnsetLatency'),
    LightSleepPercentage: switched('lightSleepPercentage'),
    REMSleepPercentage: switched('remSleepPercentage'),
    DeepSleepPercentage: switched('deepSleepPercentage'),
    InBedDuration: plain('inBedDuration'),
    SleepAwakenings: plain('sleepAwakenings'),
    SleepDuration: plain('sleepDuration'),
    SleepEfficiency: plain('sleepEfficiency'),
    WakeAfterSleepOnsetDuration: plain('wakeAfterSleepOnsetDuration'),
    SkinTemperature: extractSkinTemperature(summary),
    AmbientLightLevel: room('averageAmbientLightLevel'),
    LightDisturbances: room('lightDisturbances'),
    RoomHumidity: room('averageHumidity'),
    RoomTemperature: room('averageTemperature'),
  };
}
