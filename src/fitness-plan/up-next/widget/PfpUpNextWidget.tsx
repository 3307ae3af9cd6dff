import { Fragment, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { afterFirstFigures } from '#core/lifecycle';
import { getPfpDomain, usePfpDomain, type PFPDomainState } from '#fitness-plan';
import { isCachedPfpVersionBefore, isPfpEnabled } from '#fitness-plan/base';
import {
  fetchAllPfpData,
  fetchPFPDataIfOutdated,
  getRecommendedWorkoutsThisWeek,
  PlanOfPage,
} from '#fitness-plan/data';
import { doesUserHaveActivePlan, recallPlan } from '#fitness-plan/enrolment';
import { getString } from '#fitness-plan/strings';
import { SteadyHeight } from '#home/cards';
import { useLabDomain } from '#programs/base';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { PfpUpNextWidgetLoading } from '../cards/PfpUpNextWidgetLoading';
import { UpNextCompletedWorkoutComponent } from '../cards/UpNextCompletedWorkoutComponent';
import { UpNextComponentSeparator } from '../cards/UpNextComponentSeparator';
import { giveCatalogTime, useLoadMissing } from '../useLoadMissing';
import {
  mapStateToPropsBeforeBeta2,
  mapStateToPropsFromBeta2,
  type UpNextProps,
} from './mapStateToProps';
import { UpNextWorkoutRow } from './UpNextWorkoutRow';
import { useDueAssessments } from './useDueAssessments';

const isWeekKnown = () => getRecommendedWorkoutsThisWeek(getPfpDomain()) !== undefined;

async function loadWeek(): Promise<void> {
  const wasReloaded = await fetchPFPDataIfOutdated();
  if (!wasReloaded && !isWeekKnown()) await fetchAllPfpData();
  if (isWeekKnown()) await giveCatalogTime();
}

/** Shows the last known week at once, and loads the present one later. */
async function loadWeekOnHome(): Promise<void> {
  if (await isPfpEnabled()) await recallPlan();
  await afterFirstFigures();
  await loadWeek();
}

export interface PfpUpNextWidgetProps {
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Whether it's on home. Home shows it from the start on, and loads the plan only after its first
   * figures.
   */
  isOnHome?: boolean;
}

interface WeekProps extends PfpUpNextWidgetProps {
  week: UpNextProps;
  plan: PFPDomainState;
}

/** The week's rows: measurements first, then the remaining workouts, then the finished ones. */
function Week({ week, plan, containerStyle }: WeekProps) {
  const { shownIndexForFirstWorkout: firstIndex, disablePressingWorkout } = week;
  const assessments = useDueAssessments(plan);
  const areAssessmentsRows = isCachedPfpVersionBefore('BETA 3');
  const rows = [
    ...assessments,
    ...week.workouts.map((workout, index) => (
      <UpNextWorkoutRow
        key={`${workout.recommendationId} ${workout.cardData.contentId}`}
        workout={workout}
        disablePressingWorkout={disablePressingWorkout}
        // Workouts beyond the week's goal have no number.
        shownWorkoutIndex={index < week.workoutsLeft ? firstIndex + index : undefined}
      />
    )),
    ...week.completedWorkouts.map(({ record, cardData }) => (
      <UpNextCompletedWorkoutComponent
        key={`${record.day} ${record.content?.contentId}`}
        cardData={cardData}
        adherenceDate={record.day}
        activitySessionId={record.activitySessionId}
      />
    )),
  ];

  return (
    <View style={containerStyle}>
      {rows.length === 0 && (
        <RivuzeText style={styles.note}>{getString('up_next_nothing_left')}</RivuzeText>
      )}
      {rows.map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && (
            <UpNextComponentSeparator
              marginOnly={!areAssessmentsRows && index <= assessments.length}
            />
          )}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Shows what is next this week: measurements, workouts, and what is done. Without a plan, it's
 * empty.
 */
export function PfpUpNextWidget({ containerStyle, isOnHome }: PfpUpNextWidgetProps) {
  // This redraws at midnight, as a new day may begin another week, or make a measurement due.
  useMidnightRolloverLocalDateRefresh();
  const pfpDomain = usePfpDomain((state) => state);
  const labDomain = useLabDomain((state) => state);
  const [plan, mapStateToProps] = isCachedPfpVersionBefore('BETA 2')
    ? [pfpDomain.latestPlan, mapStateToPropsBeforeBeta2]
    : [pfpDomain.fitnessProgram, mapStateToPropsFromBeta2];

  const hasNoPlan = plan !== undefined && !doesUserHaveActivePlan(pfpDomain);
  const week = mapStateToProps({ pfpDomain, labDomain });
  const isUpdating = pfpDomain.miscFlags.areRecommendationsLoading;
  const isMissing = !week && !isUpdating && !hasNoPlan;
  const isTold = use(PlanOfPage)?.hasFailed;
  const { hasFailed, tryAgain } = useLoadMissing(isMissing, isOnHome ? loadWeekOnHome : loadWeek);

  if (hasNoPlan) return null;
  if (hasFailed) {
    // The page's banner lets people try again, so this needs no button.
    return isTold ? (
      <RivuzeText style={[styles.note, containerStyle]}>
        {getString('up_next_not_loaded')}
      </RivuzeText>
    ) : (
      <RivuzeFullPageErrorMessage
        pageSizeType="Small"
        title={getString('fitness_hub_error_title')}
        onPressTryAgain={tryAgain}
      />
    );
  }
  const isLoading = !week || isUpdating;
  return (
    <SteadyHeight name="fitnessPlan.upNext" isLoading={isLoading}>
      {isLoading ? (
        <PfpUpNextWidgetLoading containerStyle={containerStyle} />
      ) : (
        <Week week={week} plan={pfpDomain} containerStyle={containerStyle} />
      )}
    </SteadyHeight>
  );
}

const styles = StyleSheet.create({
  note: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
