import { StatusBar } from 'react-native';
import type { Subscription } from 'rxjs';

import { setUserAsReturnUser } from '#camera-workouts/base';
import type { CaptureServices } from '#camera-workouts/capture';
import {
  getNextStage,
  IN_FRAME_DELAY,
  isInFrameTimed,
  resumeWorkout,
  shouldSkipSetupPages,
  STAGE_RULES,
} from '#camera-workouts/rules';
import { aiwActionCreators, getAiwState, isExperienceInterrupted } from '#camera-workouts/slice';
import type { ExperienceStage } from '#camera-workouts/vocabulary';
import { navigate, replace, type PageParams } from '#core/navigation';
import { dispatch } from '#core/store';
import { isAndroid } from '#native';
import { getRouteInfo } from '#platform/analytics';

import { onceLasting } from '../onceLasting';
import { deviceOrientation } from './deviceOrientation';
import { followRounds } from './followRounds';
import { navigationBarManager } from './navigationBarManager';
import { workoutPage } from './workoutPage';

/** Moves from stage to stage, and opens each one's page. */
export interface ExperienceLifecycle {
  /** Ends the current stage, and begins the next. */
  finishStage(): void;
  /** Returns from the leveler to the instructions. */
  returnToSetupPages(): void;
  continueWorkoutAfterInterrupt(): void;
  recordAnalyticsOnExperienceEnd(isEngaged: boolean): void;
  /** Shows the system's bars again, and restores the phone's orientation. */
  endExperience(): void;
}

type Services = Pick<
  CaptureServices,
  | 'logger'
  | 'metrics'
  | 'analyticsEventLogger'
  | 'publishers'
  | 'statumState'
  | 'timeouts'
  | 'onFinishedSubFlow'
>;

const { resetIsPersonInFrame, setExperienceStage, setLevelerPassed } = aiwActionCreators;

const getStage = () => getAiwState().experienceState.experienceStage;

/** Uses the full screen in landscape, or upright for the results. */
function takeScreen() {
  if (isAndroid()) StatusBar.setHidden(true);
  void navigationBarManager.hideNavigationBar();
  if (getStage() === 'CONGRATULATION') deviceOrientation.lockOrientationToPortrait();
  else deviceOrientation.lockOrientationToLandscape();
}

function giveScreenBack() {
  if (isAndroid()) StatusBar.setHidden(false);
  void navigationBarManager.showNavigationBar();
  deviceOrientation.lockOrientationToPortrait();
}

export function createExperienceLifecycle(services: Services): ExperienceLifecycle {
  const { logger, metrics, analyticsEventLogger: analytics, publishers, statumState } = services;
  let shownPage: 'AiwSetupPages' | 'AiwExperience' | undefined;
  let isFollowing = false;
  let followingPage: Subscription | undefined;
  let hasWorkoutStarted = false;

  function follow() {
    if (isFollowing) return;
    isFollowing = true;
    followRounds(services);

    onceLasting(services, 'Lifecycle.InFrame', isInFrameTimed, IN_FRAME_DELAY, () =>
      services.onFinishedSubFlow('POSITIONING'),
    );

    let recorded: string | undefined;
    statumState.subscribeWith(
      'Lifecycle.Interrupts',
      ({ experienceState }) => experienceState.interruptState.interruptType,
      (interruptType) => {
        // A new subscriber may get the same interrupt twice.
        if (interruptType === recorded) return;
        recorded = interruptType;
        if (!isExperienceInterrupted(interruptType)) return;
        metrics.interrupts.recordInterruptMetrics(interruptType, getStage());
      },
    );
  }

  const whenEntered: Readonly<Partial<Record<ExperienceStage, () => void>>> = {
    LEVELER() {
      publishers.levelerPublisher.start();
      follow();
    },
    POSITIONING: () => dispatch(resetIsPersonInFrame()),
    WORKOUT() {
      if (!hasWorkoutStarted) analytics.logWorkflow('WORKOUT', 'WORKOUT', 'START');
      hasWorkoutStarted = true;
    },
    CONGRATULATION: deviceOrientation.lockOrientationToPortrait,
  };

  const whenCompleted: Readonly<Partial<Record<ExperienceStage, () => void>>> = {
    INITIALIZE() {
      takeScreen();
      followingPage = workoutPage.subscribe((shown) => {
        if (shown) (shown.isInFront ? takeScreen : giveScreenBack)();
      });
    },
    LEVELER: () => dispatch(setLevelerPassed(true)),
    WORKOUT() {
      void setUserAsReturnUser();
      analytics.logWorkflow('WORKOUT', 'WORKOUT', 'END');
    },
  };

  function showPage(stage: ExperienceStage, params?: PageParams['AiwSetupPages']) {
    const { page } = STAGE_RULES[stage];
    if (!page || (page === shownPage && !params)) return;
    shownPage = page;
    logger.info(`Navigate to ${page}, with props: ${JSON.stringify(params ?? {})}`);
    // The workout's first page opens on top of the details page, but replaces any other page, which
    // only leads to the workout.
    const openFirst = getRouteInfo().currentRoute === 'AiwDetailsPage' ? navigate : replace;
    const open = workoutPage.value?.page.replace ?? openFirst;
    if (page === 'AiwSetupPages') open(page, params);
    else open(page);
  }

  function enterStage(stage: ExperienceStage, params?: PageParams['AiwSetupPages']) {
    whenEntered[stage]?.();
    metrics.lifecycle.recordStageStarted(stage);
    analytics.logExperienceWorkflow(stage, 'START');
    // A listener may finish the stage at once, and so begin the next one.
    showPage(stage, params);
    dispatch(setExperienceStage(stage));
    if (STAGE_RULES[stage].endsWith === 'lastWrite') services.onFinishedSubFlow(stage);
  }

  /** Cancels the stage in the reports, as it isn't finished and may be repeated. */
  function leaveStage() {
    metrics.lifecycle.clearLatencyTimer(getStage());
    analytics.logExperienceWorkflow(getStage(), 'CANCEL');
  }

  return {
    finishStage() {
      const stage = getStage();
      const next = getNextStage(getAiwState().experienceState, shouldSkipSetupPages(getAiwState()));
      if (!next) {
        logger.error(`Undefined next stage for ${stage}`);
        return;
      }
      whenCompleted[stage]?.();
      metrics.lifecycle.recordStageDone(stage);
      analytics.logExperienceWorkflow(stage, 'END');

      const { isFirstTimeUser } = getAiwState().profileState;
      const isSetUp = next === 'SETUP_PAGE';
      enterStage(next, isSetUp ? { showOnlyMandatoryInstructions: !isFirstTimeUser } : undefined);
    },

    returnToSetupPages() {
      leaveStage();
      enterStage('SETUP_PAGE', { returnToSetupInstructions: true });
    },

    continueWorkoutAfterInterrupt() {
      for (const effect of resumeWorkout(getAiwState())) {
        if (effect.do === 'dispatch') {
          dispatch(effect.action);
        } else {
          logger.info('Pitch isnt valid after an interrupt, return to leveler stage');
          leaveStage();
          enterStage('LEVELER');
        }
      }
    },

    recordAnalyticsOnExperienceEnd(isEngaged) {
      const stage = getStage();
      const { workoutId } = getAiwState().experienceState.workoutProperties;
      metrics.lifecycle.clearLatencyTimer(stage);
      if (isEngaged) {
        metrics.client.recordCount('experienceCompleted');
        analytics.logWorkflow('EXPERIENCE', workoutId, 'END');
        if (stage === 'CONGRATULATION') return;
      }
      metrics.lifecycle.recordStageFailed(stage);
      analytics.logWorkflowsCancel(stage, !isEngaged);
    },

    endExperience() {
      followingPage?.unsubscribe();
      giveScreenBack();
    },
  };
}
