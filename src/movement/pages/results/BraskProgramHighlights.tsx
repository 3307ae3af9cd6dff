import { DateTime } from 'luxon';
import { View } from 'react-native';

import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { formatFigure } from '#ui/numbers';

import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';
import { BraskList } from '../../views/explanations';
import { countExerciseDays } from './widgets';

const { getString } = braskLocalization;

interface BraskProgramHighlightsProps {
  exerciseDays: number;
  weeks: number;
  /** How the movement score has changed. Null if one of the two is missing. */
  scoreChange: number | null;
}

/** Describes what has happened from one assessment to the next. */
export function createProgramHighlightsProps(
  selected: SessionDataResult,
  previous: SessionDataResult,
  adherenceDates: readonly string[],
): BraskProgramHighlightsProps {
  const from = DateTime.fromISO(previous.dayString);
  const to = DateTime.fromISO(selected.dayString);
  const newScore = selected.sessionSummary.totalScore;
  const prevScore = previous.sessionSummary.totalScore;

  return {
    exerciseDays: countExerciseDays(adherenceDates, previous, selected),
    weeks: Math.round(to.diff(from, 'weeks').weeks),
    scoreChange: newScore === null || prevScore === null ? null : newScore - prevScore,
  };
}

const withSign = (change: number | null) =>
  change !== null && change > 0 ? `+${formatFigure(change)}` : formatFigure(change);

export const BraskProgramHighlights = (props: BraskProgramHighlightsProps) => (
  <View>
    <RivuzeSectionHeaderEmphasized title={getString('program_highlights_title')} />
    <BraskList
      hideDivider
      itemProps={[
        {
          title: getString('program_highlights_days'),
          biometricDataPairs: [{ value: formatFigure(props.exerciseDays) }],
        },
        {
          title: getString('program_highlights_weeks'),
          biometricDataPairs: [{ value: formatFigure(props.weeks) }],
        },
        {
          title: getString('program_highlights_change'),
          biometricDataPairs: [{ value: withSign(props.scoreChange) }],
        },
      ]}
    />
  </View>
);
