import { type ReactNode, use, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePfpDomain, type PFPDomainState } from '#fitness-plan';
import { isCachedPfpVersionAtLeast, isDateInThePastOrToday, PfpLog } from '#fitness-plan/base';
import {
  alreadyCompletedAnyWorkoutToday,
  countWorkoutsCompletedThisWeek,
  fetchAndStoreBenchmarksRecommendations,
  getCurrentWeekOfPlan,
  getPlanLengthInWeeks,
  getWorkoutAdherenceGoal,
  isFirstVBCInPFP,
  PlanOfPage,
} from '#fitness-plan/data';
import { getString, showPfpInfoToast } from '#fitness-plan/strings';

import { PfpWeeklyPreviewTextWithButton } from '../preview/PfpWeeklyPreviewTextWithButton';
import { BodyTrainerTip } from './BodyTrainerTip';
import { MovementTrainerTip } from './MovementTrainerTip';
import { TrainerTipOnlyText } from './TrainerTipOnlyText';

interface PfpTrainerTipOverrideProps {
  /** Shows when the plan has no tip. */
  trainerTip?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

interface PfpTrainerTipOverrideIntegratedProps extends PfpTrainerTipOverrideProps {
  shouldDoMovementNow: boolean;
  shouldDoBodyScanNow: boolean;
  isFirstVbcInPfp: boolean;
  shouldSeeWeeklyPreview: boolean;
  shouldShowRestTodayTip: boolean;
}

/**
 * The date of the next body scan. The phone's may be out of date, as a scan may have been taken on
 * another phone, so it's loaded again.
 */
function useVerifiedBodyScanDate(shouldDoBodyScanNow: boolean) {
  const isPartOfPage = use(PlanOfPage) !== undefined;
  const tellFailure = useEffectEvent(() => {
    // The plan's own page loads the date itself, and reports failures.
    if (!isPartOfPage) showPfpInfoToast('error_toast_loading_takes_long');
  });

  useEffect(() => {
    if (!shouldDoBodyScanNow) return undefined;
    let isCurrent = true;
    PfpLog.debug('TrainerTipOverride mounted with shouldDoBodyScan!');
    PfpLog.debug(
      'Making an additional call to fetchAndStoreBenchmarksRecommendations to verify correction.',
    );
    void fetchAndStoreBenchmarksRecommendations().then((dates) => {
      if (isCurrent && dates === undefined) tellFailure();
    });
    return () => {
      isCurrent = false;
    };
  }, [shouldDoBodyScanNow]);
}

/** Shows the plan's tip if one is due, and otherwise the given one. */
export function PfpTrainerTipOverrideIntegrated(props: PfpTrainerTipOverrideIntegratedProps) {
  const { containerStyle } = props;
  const isFromBeta1 = isCachedPfpVersionAtLeast('BETA 1');
  useVerifiedBodyScanDate(props.shouldDoBodyScanNow);

  if (isFromBeta1 && props.shouldDoMovementNow) {
    return <MovementTrainerTip containerStyle={containerStyle} />;
  }
  if (props.shouldDoBodyScanNow) {
    return (
      <BodyTrainerTip
        type="link"
        isFirstVbcInPfp={props.isFirstVbcInPfp}
        containerStyle={containerStyle}
      />
    );
  }
  if (props.shouldSeeWeeklyPreview) {
    return <PfpWeeklyPreviewTextWithButton containerStyle={containerStyle} />;
  }
  if (isFromBeta1 && props.shouldShowRestTodayTip) {
    return (
      <TrainerTipOnlyText
        personalTipText={getString('rest_for_today_trainer_tip')}
        containerStyle={containerStyle}
      />
    );
  }
  return props.trainerTip;
}

/** Whether to offer the next week's preview. The plan's last week has no next one. */
function shouldSeeWeeklyPreview(plan: PFPDomainState): boolean {
  const goal = getWorkoutAdherenceGoal(plan);
  const done = countWorkoutsCompletedThisWeek(plan);
  const isLastWeek = (getCurrentWeekOfPlan(plan) ?? 1) >= (getPlanLengthInWeeks(plan) ?? Infinity);
  return goal !== undefined && done !== undefined && done >= goal && !isLastWeek;
}

/** Shows the tip for the person's own plan. */
export function PfpTrainerTipOverride(props: PfpTrainerTipOverrideProps) {
  useMidnightRolloverLocalDateRefresh();
  const plan = usePfpDomain((state) => state);
  const { nextMovementAssessmentDate, nextBodyScanDate } = plan.benchmarksRecommendations;
  const isDue = (date: string | undefined) => date !== undefined && isDateInThePastOrToday(date);

  return (
    <PfpTrainerTipOverrideIntegrated
      {...props}
      shouldDoMovementNow={isDue(nextMovementAssessmentDate)}
      shouldDoBodyScanNow={isDue(nextBodyScanDate)}
      isFirstVbcInPfp={isFirstVBCInPFP()}
      shouldSeeWeeklyPreview={shouldSeeWeeklyPreview(plan)}
      shouldShowRestTodayTip={alreadyCompletedAnyWorkoutToday(plan)}
    />
  );
}
