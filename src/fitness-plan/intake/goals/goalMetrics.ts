import { dadeHealthMetricClient, PfpDadeLog, type MeasuredScan } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { kilogramsToPounds } from '#ui/strings';

import { logInvalidGoal } from './goalTexts';

type Goal = OutcomeGoalTypeEnum;

export type GoalMetricUnit = 'Percentage' | 'BeatsPerMinute' | 'NONE' | 'Pounds';

export interface GoalMetric {
  /** The id of the measurement. */
  metricId: string;
  /** A muscle mass of 0 wasn't measured. */
  metricValue: number;
  metricUnit: GoalMetricUnit;
}

interface SecondaryFigure {
  /** The figure. Null if the measurement lacks it. */
  metricValue: number | null;
  metricUnit: GoalMetricUnit;
}

type SecondaryName =
  `${'bodyFat' | 'mmp' | 'weight' | 'ffmi' | 'mobility' | 'stability' | 'posture'}Metric`;

/** A goal's figure, and what the same measurement says besides. */
export type GoalMetricsBeta3 = { goal: Goal; goalMetric: GoalMetric } & Readonly<
  Partial<Record<SecondaryName, SecondaryFigure>>
>;

export interface SecondaryMetricRow {
  headline: string;
  /** The figure. Undefined while it loads, and null if it wasn't measured. */
  value?: number | null;
  unit: GoalMetricUnit;
}

const UNITS: Readonly<Record<GoalMetricUnit, string>> = {
  Percentage: '%',
  BeatsPerMinute: 'bpm',
  NONE: '',
  Pounds: 'lb',
};

/** The unit that stands after the figure. */
export const getMetricDetailsUnit = (unit: GoalMetricUnit): string => UNITS[unit];

const percent = (metricValue: number | null | undefined): SecondaryFigure => ({
  metricValue: metricValue ?? null,
  metricUnit: 'Percentage',
});

/**
 * The figures of a body scan. Weight and fat-free mass index belong to both goals that a scan
 * measures.
 */
const describeBody = ({ weightInKg, circumferenceData }: MeasuredScan) => ({
  weightMetric: {
    metricValue: weightInKg ? Math.round(kilogramsToPounds(weightInKg)) : null,
    metricUnit: 'Pounds' as const,
  },
  ffmiMetric: {
    metricValue: circumferenceData?.ffmi ?? null,
    metricUnit: 'NONE' as const,
  },
});

/** The goal's newest figures. Null if none is recent enough. Rejects if they can't be loaded. */
export async function getGoalMetricFromChronelBeta3(goal: Goal): Promise<GoalMetricsBeta3 | null> {
  switch (goal) {
    case 'GAIN_MUSCLE':
    case 'LOSE_FAT': {
      const scan = await dadeHealthMetricClient.getLatestVbcScanFromLastTwoWeeks();
      if (!scan) return null;
      const muscleMass = scan.circumferenceData?.mmp;
      const isAboutMuscle = goal === 'GAIN_MUSCLE';
      return {
        goal,
        goalMetric: {
          metricId: scan.sessionId,
          metricValue: isAboutMuscle ? (muscleMass ?? 0) : scan.vbf,
          metricUnit: 'Percentage',
        },
        ...(isAboutMuscle
          ? { bodyFatMetric: percent(scan.vbf) }
          : { mmpMetric: percent(muscleMass || null) }),
        ...describeBody(scan),
      };
    }
    case 'CARDIO_OVERALL': {
      const measured =
        await dadeHealthMetricClient.getLatestRestingHeartRateFromLast48HoursFromChronel();
      return (
        measured && {
          goal,
          goalMetric: {
            metricId: measured.timeString,
            metricValue: Math.round(measured.restingHeartRate.amount),
            metricUnit: 'BeatsPerMinute',
          },
        }
      );
    }
    case 'MOVE_BETTER': {
      const assessment = await dadeHealthMetricClient.getLatestMovementScoreFromLastTwoWeeks();
      if (!assessment) return null;
      const { totalScore, fitnessMetricsScores } = assessment.sessionSummary;
      return {
        goal,
        goalMetric: { metricId: assessment.id, metricValue: totalScore, metricUnit: 'NONE' },
        mobilityMetric: percent(fitnessMetricsScores.mobility),
        stabilityMetric: percent(fitnessMetricsScores.stability),
        postureMetric: percent(fitnessMetricsScores.posture),
      };
    }
    case 'NO_GOAL':
      PfpDadeLog.error(`The goal ${goal} is invalid for the plan intensity page`);
      return { goal, goalMetric: { metricId: 'BAD_GOAL', metricValue: 0, metricUnit: 'NONE' } };
  }
}

/** The newest figure of the goal alone. */
export const getGoalMetricFromChronel = async (goal: Goal): Promise<GoalMetric | null> =>
  (await getGoalMetricFromChronelBeta3(goal))?.goalMetric ?? null;

/**
 * The figure to show. Only a movement score can be 0: for other figures, 0 means "not measured".
 */
export const getShownValue = ({ goal, goalMetric }: GoalMetricsBeta3): number | null =>
  goal === 'MOVE_BETTER' ? goalMetric.metricValue : goalMetric.metricValue || null;

type Row = readonly [
  headline: PlanStringKey,
  name: SecondaryName,
  unitWhileLoading: GoalMetricUnit,
];

const ROWS: Readonly<Record<Goal, readonly Row[]>> = {
  GAIN_MUSCLE: [
    ['secondary_metrics_body_fat_headline', 'bodyFatMetric', 'Percentage'],
    ['secondary_metrics_weight_headline', 'weightMetric', 'Pounds'],
    ['secondary_metrics_ffmi_headline', 'ffmiMetric', 'NONE'],
  ],
  LOSE_FAT: [
    ['secondary_metrics_muscle_mass_headline', 'mmpMetric', 'Percentage'],
    ['secondary_metrics_weight_headline', 'weightMetric', 'Pounds'],
    ['secondary_metrics_ffmi_headline', 'ffmiMetric', 'NONE'],
  ],
  MOVE_BETTER: [
    ['secondary_metrics_mobility_headline', 'mobilityMetric', 'Percentage'],
    ['secondary_metrics_stability_headline', 'stabilityMetric', 'Percentage'],
    ['secondary_metrics_posture_headline', 'postureMetric', 'Percentage'],
  ],
  CARDIO_OVERALL: [],
  NO_GOAL: [],
};

function rowsOf(goal: Goal): readonly Row[] {
  if (goal === 'NO_GOAL') logInvalidGoal(goal);
  return ROWS[goal];
}

export const getSecondaryMetricsGoalHeadlineToValueMap = (
  metrics: GoalMetricsBeta3,
): SecondaryMetricRow[] =>
  rowsOf(metrics.goal).map(([headline, name, unit]) => ({
    headline: getString(headline),
    value: metrics[name]?.metricValue ?? null,
    unit: metrics[name]?.metricUnit ?? unit,
  }));

export const getSecondaryMetricsSkeletonData = (goal: Goal): SecondaryMetricRow[] =>
  rowsOf(goal).map(([headline, , unit]) => ({ headline: getString(headline), unit }));
