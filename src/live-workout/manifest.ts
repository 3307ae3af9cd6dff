import { defer, from, Observable, shareReplay, switchMap } from 'rxjs';

import { loadWhenShown, type DomainManifest } from '#core/manifest';

import { gryphActionCreators } from './survey/actions';
import { gryphReducer, shouldHandleAction } from './survey/store';

/** One source for both live pages, as the gate keeps each of its followers for good. */
const isLiveHeartRateOff = defer(() => import('#live-workout/heart-rate')).pipe(
  switchMap(
    ({ isLiveHeartRateDisabled }) =>
      new Observable<boolean>((subscriber) => {
        const answer = isLiveHeartRateDisabled((isDisabled) => subscriber.next(isDisabled));
        from(answer).subscribe({
          next: (isDisabled) => subscriber.next(isDisabled),
          error: (error) => subscriber.error(error),
        });
      }),
  ),
  shareReplay(1),
);

const loadEngine = () => import('#live-workout/engine');
const untilNoWorkoutRuns = async () => (await loadEngine()).untilNoWorkoutRuns();

/**
 * The part of activity's manifest that is in this folder. Activity can't import it, but its stacks
 * are built from its manifest, so the registry joins the two.
 */
export const liveWorkoutContribution = {
  pages: {
    ActivitySessionDetailsPage: {
      screen: loadWhenShown(() => import('./details/page/ActivitySessionDetailsPage')),
    },
    InteractiveExerciseInformationPage: {
      screen: loadWhenShown(() => import('./details/exercise/InteractiveExerciseInformationPage')),
    },
    LiveWorkoutOngoingSessionPage: {
      screen: loadWhenShown(() => import('./screens/workout/LiveWorkoutOngoingSessionPage')),
      coversTabs: true,
      options: { gestureEnabled: false },
    },
  },
  debugPages: {
    ActivitySessionDetailsDebugPage: {
      screen: loadWhenShown(() => import('./details/developer/ActivitySessionDetailsDebugPage')),
    },
    LiveHeartRateDebugPage: {
      screen: loadWhenShown(() => import('./screens/developer/LiveHeartRateDebugPage')),
    },
  },
  livePages: [
    {
      name: 'LiveWorkoutLivePage',
      screen: loadWhenShown(() => import('./screens/workout/LiveWorkoutTabPage')),
      isDisabled: isLiveHeartRateOff,
    },
    {
      name: 'LiveHeartRateLivePage',
      screen: loadWhenShown(() => import('./screens/heart-rate/LiveHeartRateLivePage')),
      isDisabled: isLiveHeartRateOff,
    },
  ],
  lifecycleHandler: {
    async onMainExperience() {
      (await import('#connectivity/removal')).holdWaitingRemovals(untilNoWorkoutRuns);
      await (await loadEngine()).initializeLiveWorkoutOnMainExperience();
    },
    async onLogout() {
      await (await loadEngine()).leaveLiveWorkout();
      await (await import('#ui/media-player')).forgetHeartbeat();
    },
  },
  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadEngine()).deleteLiveWorkouts();
  },
} satisfies Partial<DomainManifest>;

/** The survey after a workout. */
export const gryphManifest = {
  name: 'Gryph',
  pages: {},
  debugPages: {
    GryphUserFeedbackDebugPage: {
      screen: loadWhenShown(() => import('./survey/developer/GryphUserFeedbackDebugPage')),
    },
    GryphInterventionsDebugPage: {
      screen: loadWhenShown(() => import('./survey/developer/GryphInterventionsDebugPage')),
    },
  },
  store: {
    domainFieldName: 'gryphDomain',
    reducer: gryphReducer,
    actionCreators: gryphActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;
