// Applies developers' overrides to a copy of a summary, in debug builds alone.

import { useMemo } from 'react';

import {
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull,
} from '#biometrics/data';
import { isDebugBuild } from '#platform/utilities';

import { available } from '../features';
import { toActivitySummaryData, type ActivitySummaryData } from '../summary/ActivitySummarySchema';
import { ActivitySummarySchemaWeekBiometricActivityScore } from '../summary/weeklyScore';
import type { BiometricsOverride } from '../support/capabilities';
import { resolveActivitySummarySupportedCapabilities } from '../support/resolveSupported';
import {
  useDebugOverrideActivityBiometrics,
  useDebugOverrideWeeklyActivityScoreGoals,
  type WeeklyGoalOverride,
} from './controls';

type Entry = ActivitySummaryData | null;

/**
 * Without an override the same object comes back, not a copy, so whatever depends on its identity
 * isn't computed again.
 */
function overrideBiometrics(entry: Entry, debugOverride: BiometricsOverride): Entry {
  if (!entry || debugOverride.type === 'NoOverrides' || !isDebugBuild()) return entry;

  // The resolver's return value isn't used, so its effect has to land on this object. The copy is
  // shallow: replacing a top-level field leaves the entry alone, but nested objects are still
  // shared with it.
  const copy = { ...entry.data };
  resolveActivitySummarySupportedCapabilities(copy, {
    showBiometrics: 'Unavailable',
    debugOverride,
  });
  return toActivitySummaryData(copy);
}

function overrideGoals(entry: Entry, override: WeeklyGoalOverride): Entry {
  // Only a week has goals to override. A null entry also leaves here, since its type reads as
  // undefined.
  if (entry?.type !== 'W' || override.type === 'NoOverrides' || !isDebugBuild()) return entry;

  const { biometrics } = entry.data;
  const score = interimExtractFeatureAttributeValueOrNull(biometrics.ActivityScore);
  // The override replaces the goals of an existing score, so a week without one stays as it is.
  if (!score) return entry;

  const goals =
    override.type === 'Available'
      ? available({ completed: [], current: override.goal, upcoming: [] })
      : DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
  // The score is built anew with its real value, so only the goals are made up.
  const ActivityScore = available(
    ActivitySummarySchemaWeekBiometricActivityScore.create(score.value, goals),
  );
  // Each level down to ActivityScore is copied, which leaves the entry that was passed in
  // unchanged.
  return { type: 'W', data: { ...entry.data, biometrics: { ...biometrics, ActivityScore } } };
}

function useDebugOverrideActivityBiometricsSchema(entry: Entry): Entry {
  const { biometricsOverride } = useDebugOverrideActivityBiometrics();
  return useMemo(() => overrideBiometrics(entry, biometricsOverride), [entry, biometricsOverride]);
}

function useDebugOverrideWeeklyActivityScoreGoalsSchema(entry: Entry): Entry {
  const { goalOverride } = useDebugOverrideWeeklyActivityScoreGoals();
  return useMemo(() => overrideGoals(entry, goalOverride), [entry, goalOverride]);
}

export function useDebugActivitySchema(entry: Entry): Entry {
  // The goals go first, so the biometrics override has the last word: it works on a week whose
  // score may already have been rebuilt.
  const withGoals = useDebugOverrideWeeklyActivityScoreGoalsSchema(entry);
  return useDebugOverrideActivityBiometricsSchema(withGoals);
}
