/*
 * Turns an activity summary into titled sections of text for developers. Figures, levels, the goal
 * and workouts are each described as lines, and sections without lines are dropped at the end.
 * Only a week has a goal section.
 */
import {
  ACTIVITY_INTENSITY_LEVELS,
  type ActivitySummarySchema,
  type ActivitySummarySchemaWeek,
  type IntensityLevel,
  type QuantityFeature,
} from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';

/**
 * Describes a figure. Unlike pages, it distinguishes missing values from omitted and unavailable
 * figures.
 */
function describeFigure(feature: QuantityFeature): string {
  if (feature.featureStatus !== 'Available') return feature.featureStatus;
  const amount = feature.value?.value;
  // The check is on the amount object and not on its number, so a zero is printed as a value.
  // `trim` removes the space that is left when there is no unit.
  return amount ? `${amount.value} ${amount.unit ?? ''}`.trim() : 'no value';
}

function describeLevels(figures: Record<IntensityLevel, QuantityFeature>): string[] {
  // The list of levels sets the order, whatever the order of the keys in `figures`.
  return ACTIVITY_INTENSITY_LEVELS.map((level) => `${level}: ${describeFigure(figures[level])}`);
}

function describeGoal({ biometrics }: ActivitySummarySchemaWeek, isCustom: boolean): string[] {
  const score = interimExtractFeatureAttributeValueOrNull(biometrics.ActivityScore);
  // Without a score there are no lines, so the whole goal section disappears.
  if (!score) return [];
  return [
    `Editable: ${isCustom}`,
    `Service's goals: ${score.goalsFeature.featureStatus}`,
    `Weekly goal: ${score.getFirstOrCustomGoal(isCustom)}`,
    `Current goal: ${score.getCurrentGoal(true, isCustom)}`,
    `Remaining: ${score.getRemainingPoints(isCustom)}`,
  ];
}

/** Describes a summary in sections of plain lines. Empty sections are left out. */
export function describeSummary(summary: ActivitySummarySchema, isGoalCustom: boolean) {
  // Sections appear in the order of these keys.
  const sections = {
    Biometrics: Object.entries<QuantityFeature>(summary.biometrics).map(
      ([name, feature]) => `${name}: ${describeFigure(feature)}`,
    ),
    Goal: summary.type === 'W' ? describeGoal(summary, isGoalCustom) : [],
    'Intensity scores': describeLevels(summary.intensityScores),
    'Intensity durations': describeLevels(summary.intensityDurations),
    Workouts: (summary.workouts ?? []).map(
      ({ startTime, legacyEdge }) =>
        `${startTime.toFormat('LL-dd HH:mm')} ${legacyEdge.sessionSubtype}`,
    ),
  };
  return Object.entries(sections)
    .filter(([, lines]) => lines.length > 0)
    .map(([title, lines]) => ({ title, lines }));
}
