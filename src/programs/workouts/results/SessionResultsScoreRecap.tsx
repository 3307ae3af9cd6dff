import { StyleSheet, View } from 'react-native';

import { useWeeklyGoals } from '#activity/data';
import type { BivoDataState } from '#biometrics/data';
import { usePerson } from '#platform/persons';
import { getString, type ProgramsStringKey } from '#programs/base';
import { RivuzeSkeletonLoading } from '#ui/loading';
import {
  formatFigure,
  getActivityRingConfig,
  isFigure,
  RivuzeAnimatedCircleV4,
  RivuzeBasicScore,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { FinishedSession } from '../completion/FinishedSession';
import { getWorkoutString } from '../strings';

interface SessionResultsScoreRecapProps {
  healthSession?: FinishedSession;
  activityEarnedPts: BivoDataState<number>;
  activityCurrentWeekPts: BivoDataState<{ currentPoints: number }>;
}

const DIAMETER = 120;

interface FigureProps {
  captionKey: ProgramsStringKey;
  points?: number | null;
  isLoading: boolean;
}

const Figure = ({ captionKey, points, isLoading }: FigureProps) => (
  <View style={styles.figure}>
    <RivuzeSkeletonLoading loading={isLoading}>
      <RivuzeNumberLockup
        size="large"
        linesOfText={1}
        valueUnitPairs={[
          {
            value: isFigure(points) ? formatFigure(points) : '--',
            unit: getString(
              points === 1
                ? 'ridez_session_results_score_recap_pt'
                : 'ridez_session_results_score_recap_pts',
            ),
          },
        ]}
      />
    </RivuzeSkeletonLoading>
    <RivuzeText style={styles.caption}>{getString(captionKey)}</RivuzeText>
  </View>
);

/** Shows the points of the workout, and how far the week has come with them. */
export function SessionResultsScoreRecap(props: SessionResultsScoreRecapProps) {
  const { healthSession, activityEarnedPts: earned, activityCurrentWeekPts: week } = props;
  const [{ name }] = usePerson();
  const isRecorded = healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID !== undefined;
  const isLoading =
    !healthSession || (isRecorded && (earned.type === 'Loading' || week.type === 'Loading'));

  const weekPoints = week.data?.currentPoints;
  const goals = useWeeklyGoals(weekPoints ?? 0);
  const distance = weekPoints === undefined ? undefined : goals.current - weekPoints;
  const isAboveGoal = distance !== undefined && distance <= 0;

  return (
    <View style={styles.recap}>
      <RivuzeText role="heading" style={styles.title}>
        {name
          ? getString('ridez_session_celebration_title_name', { name })
          : getString('ridez_session_celebration_title_without_name')}
      </RivuzeText>
      <View style={styles.week}>
        <RivuzeAnimatedCircleV4
          type="activity"
          form="counter-ring"
          size={DIAMETER}
          innerRingScore={weekPoints ?? 0}
          scoreConfigs={getActivityRingConfig(goals.first)}
        >
          <RivuzeBasicScore
            score={weekPoints}
            unitSingular={getString('ridez_session_results_score_recap_pt')}
            unitPlural={getString('ridez_session_results_score_recap_pts')}
            scoreStyle={rivuzeFontsV2.numberExtraLarge}
            unitStyle={rivuzeFontsV2.capsTiny}
          />
        </RivuzeAnimatedCircleV4>
        <RivuzeText style={styles.caption}>{getWorkoutString('this_week')}</RivuzeText>
      </View>
      <View style={styles.figures}>
        <Figure
          captionKey="ridez_session_results_score_recap_earned"
          points={earned.data}
          isLoading={isLoading}
        />
        <Figure
          captionKey={
            isAboveGoal
              ? 'ridez_session_results_score_recap_above_goal'
              : 'ridez_session_results_score_recap_remaining'
          }
          points={distance === undefined ? undefined : Math.abs(distance)}
          isLoading={isLoading}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  recap: { alignItems: 'center', gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.xl },
  week: { alignItems: 'center' },
  title: {
    ...rivuzeFontsV2.h3,
    marginHorizontal: rivuzeSpacing.xl,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  figures: { flexDirection: 'row', alignSelf: 'stretch' },
  figure: { flex: 1, alignItems: 'center', gap: rivuzeSpacing.tiny },
  caption: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.secondaryText,
  },
});
