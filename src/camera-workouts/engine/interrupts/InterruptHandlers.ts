import { BackHandler } from 'react-native';

import {
  doesBackLeave,
  getInterrupt,
  hasControlScreen,
  isOutOfFrameTimed,
  OUT_OF_FRAME_DELAY,
  STAGE_RULES,
  type InterruptMoment,
} from '#camera-workouts/rules';
import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  getAiwState,
  getCurrentExercise,
  isExperienceInterrupted,
  type RAiwState,
} from '#camera-workouts/slice';
import type { TrainerServices } from '#camera-workouts/trainer';
import { perfNow, type CallState, type InterruptType } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { onAppStateChange, type AppStateStatus } from '#native';
import { getRouteInfo } from '#platform/analytics';
import { ONE_SECOND_MS } from '#platform/utilities';

import { onceLasting } from '../onceLasting';
import { workoutPage } from '../stages/workoutPage';

/** Decides when a workout is interrupted. */
export interface InterruptHandlers {
  subscribeAll(): void;
  unsubscribeAll(): void;
}

type Services = Pick<
  TrainerServices,
  | 'logger'
  | 'analyticsEventLogger'
  | 'timeouts'
  | 'statumState'
  | 'workoutActivity'
  | 'onFinishedSubFlow'
>;

const { setInterrupt, setIsScreenTapped } = aiwActionCreators;

/** How long after a panel has closed a touch is ignored, as it was meant for the panel. */
const PANEL_AFTERGLOW = 0.5 * ONE_SECOND_MS;

const interruptTypeOf = ({ experienceState }: RAiwState) =>
  experienceState.interruptState.interruptType;

/** The interrupt that the rules require. Undefined if the workout already has it. */
function getMissingInterrupt(state: RAiwState): InterruptType | undefined {
  const wanted = getInterrupt(state);
  return wanted === interruptTypeOf(state) ? undefined : wanted;
}

export function createInterruptHandlers(services: Services): InterruptHandlers {
  const { logger, analyticsEventLogger: analytics, statumState, workoutActivity } = services;
  let subscriptions: (() => void)[] = [];
  let latestInterruptEnd = -Infinity;

  function interrupt(wanted: InterruptType) {
    const { experienceStage, interruptState } = getAiwState().experienceState;
    if (wanted === interruptState.interruptType) return;
    logger.info(`During ${experienceStage}, set ${wanted} as InterruptType`);
    dispatch(setInterrupt(wanted));
  }

  const happen = (moment: InterruptMoment) => interrupt(getInterrupt(getAiwState(), moment));

  function onCallState(callState: CallState) {
    logger.info(
      `New call event during ${getAiwState().experienceState.experienceStage} - ${callState}`,
    );
    if (callState === 'CallConnected') happen('callConnected');
  }

  function onTap(isScreenTapped: boolean) {
    if (!isScreenTapped) return;
    if (perfNow() - latestInterruptEnd >= PANEL_AFTERGLOW) happen('tapped');
    dispatch(setIsScreenTapped(false));
  }

  function onAppState(appState: AppStateStatus) {
    logger.info(`AppState changed to state: ${appState}`);
    analytics.logInteraction('AppState', 'AppState', 'AppState', appState);
    if (appState === 'active') return;
    // A ringing phone also covers the application, but only makes it inactive. It has its own
    // banner.
    if (appState === 'background') happen('leftForeground');
    void analytics.writeEventsToJson();
  }

  /** Returns whether the workout has handled the press. */
  function onBack(): boolean {
    const state = getAiwState();
    const { experienceState } = state;
    const { experienceStage } = experienceState;
    // Another page covers the workout, or the workout isn't shown yet.
    if (getRouteInfo().currentRoute !== STAGE_RULES[experienceStage].page) return false;
    // In a pause, the back button continues the workout. Only the pause's own button ends it.
    if (hasControlScreen(experienceState)) services.onFinishedSubFlow('PAUSE');
    else if (doesBackLeave(state)) services.onFinishedSubFlow(experienceStage, 'EXIT');
    else happen('backPressed');
    return true;
  }

  function report(interruptType: InterruptType, { experienceState }: RAiwState) {
    const { experienceStage } = experienceState;
    const exercise = getCurrentExercise(experienceState);
    if (!isExperienceInterrupted(interruptType)) latestInterruptEnd = perfNow();
    if (isExperienceInterrupted(interruptType) && experienceStage === 'WORKOUT' && exercise) {
      const { exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
      analytics.logImpression('ControlsScreen', exerciseTypeId, exercise.exerciseStage);
    }
    const name = 'InterruptType';
    analytics.logInteraction(name, name, name, interruptType, experienceStage);
  }

  function unsubscribeAll() {
    for (const unsubscribe of subscriptions) unsubscribe();
    subscriptions = [];
  }

  return {
    subscribeAll() {
      unsubscribeAll();
      const { remove } = BackHandler.addEventListener('hardwareBackPress', onBack);
      const covering = workoutPage.subscribe((shown) => {
        if (shown && !shown.isInFront) happen('leftForeground');
      });
      subscriptions = [
        // Calls are handled first, so that an answered call changes directly from its banner to a
        // pause.
        statumState.subscribeWith(
          'callState',
          ({ eventsState }) => eventsState.callState,
          onCallState,
        ),
        statumState.subscribeWith(
          'isScreenTapped',
          ({ eventsState }) => eventsState.screenTapInterrupt.isScreenTapped,
          onTap,
        ),
        statumState.subscribeWith('interrupt', getMissingInterrupt, (missing) => {
          if (missing) interrupt(missing);
        }),
        statumState.subscribeWith('interruptType', interruptTypeOf, report),
        onceLasting(services, 'personOutOfFrame', isOutOfFrameTimed, OUT_OF_FRAME_DELAY, () =>
          happen('outOfFrame'),
        ),
        workoutActivity?.subscribe(({ state }) => {
          if (state === 'WORKOUT_STOPPED') happen('stoppedTraining');
        }) ?? (() => {}),
        onAppStateChange(onAppState),
        remove,
        () => covering.unsubscribe(),
      ];
    },
    unsubscribeAll,
  };
}
