import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { afterFirstScreen } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest, type UIUpdateListener } from '#core/manifest';
import { dispatch } from '#core/store';
import { lazyListener } from '#home/contract';
import { subscribeToPersonChange } from '#platform/authentication';
import type { FilterSet, MediaPlaylist, WorkoutEventCallbacks } from '#programs/base';

import { labActionCreators } from './actions';
import { labReducer, shouldHandleAction } from './store';

interface WorkoutPageParams {
  contentId: string;
  contentVersion?: string;
  /** The callbacks of the card that has opened the page. */
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

declare module '#core/navigation' {
  interface PageParams {
    /**
     * If a kind has a list of filters, even an empty one, its tab opens. Links use null for
     * parameters that they don't need.
     */
    MyLabsBrowsePageWrapper:
      | {
          programFilters?: FilterSet | null;
          workoutFilters?: FilterSet | null;
          recipeFilters?: FilterSet | null;
          sleepSingleFilters?: FilterSet | null;
          /** Opens the sheet with the filters. */
          showFilterModalOnStart?: boolean;
        }
      | undefined;
    MyLabsSavedListIndex: undefined;
    MyLabsProfilePage: undefined;
    RiDezSearchPage: undefined;

    MyLabsDomainDetailPage: {
      pageId: string;
      slotName: string;
      /** Tells the service which content is meant. */
      requestCustomMetadata?: Readonly<Record<string, string>>;
      content?: { contentId: string; contentType: string; revisionId: string };
    };
    MyLabsExperimentDetailPage: {
      /** The program's content id. */
      catalogExperimentId: string;
      revisionId?: string;
      /** The instance's id, for one time that the program was followed. */
      userExperimentId?: string;
      /** A day of that instance, about which a reminder has asked. */
      adherenceDayId?: string;
    };
    RiDezResultsPage: { experimentInstanceId: string };
    MyLabsRecipeDetailPage: { contentId: string; contentVersion?: string };

    MyLabsWorkoutDetailPage: WorkoutPageParams;
    MyLabsInteractiveWorkoutDetailPage: WorkoutPageParams;
    MyLabsCheckInWorkoutDetailPage: WorkoutPageParams;
    MyLabsWorkoutInProgressPage: {
      contentId: string;
      contentVersionId?: string;
      mediaPlaylists: readonly MediaPlaylist[];
      /** Media before and after the workout. They don't count towards it. */
      warmUp?: MediaPlaylist;
      coolDown?: MediaPlaylist;
      /** A text in Markdown. */
      textContent?: string;
      /** The kind of activity as which the workout counts. */
      activityType?: string;
      onWorkoutStarted: () => void;
      /** Called when the workout was left before it counted. */
      onWorkoutEnded: () => void;
      onWorkoutCompleted: (
        result: WorkoutCompletionResult,
        source:
          | 'WorkoutCompleted'
          | 'MediaPlayerChanged'
          | 'CompleteWorkoutButtonClicked'
          | 'LeaveWorkoutButtonClicked',
      ) => void;
    };

    // Pages for developers.
    LabsDebugPage: undefined;
    LabsMarkdownDebugPage: undefined;
  }
}

const loadData = () => import('#programs/data');

const manifestUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeLabsShell',
  update: async () => (await loadData()).updateAfterSync(),
};

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const myLabsManifest = {
  name: 'MyLabs',
  pages: {
    MyLabsBrowsePageWrapper: {
      screen: loadWhenShown(() => import('./browse/page/MyLabsBrowsePage')),
    },
    MyLabsSavedListIndex: {
      screen: loadWhenShown(() => import('./browse/saved/MyLabsSavedListIndex')),
    },
    MyLabsProfilePage: {
      screen: loadWhenShown(() => import('./browse/profile/MyLabsProfilePage')),
    },
    RiDezSearchPage: { screen: loadWhenShown(() => import('./browse/search/RiDezSearchPage')) },
    MyLabsExperimentDetailPage: {
      screen: loadWhenShown(() => import('./detail/MyLabsExperimentDetailPage')),
    },
    RiDezResultsPage: { screen: loadWhenShown(() => import('./results/RiDezResultsPage')) },
    MyLabsRecipeDetailPage: {
      screen: loadWhenShown(() => import('./recipes/MyLabsRecipeDetailPage')),
    },
    MyLabsWorkoutDetailPage: {
      screen: loadWhenShown(() => import('./workouts/MyLabsWorkoutDetailPage')),
    },
    MyLabsInteractiveWorkoutDetailPage: {
      screen: loadWhenShown(() => import('./workouts/MyLabsInteractiveWorkoutDetailPage')),
    },
    MyLabsCheckInWorkoutDetailPage: {
      screen: loadWhenShown(() => import('./workouts/MyLabsCheckInWorkoutDetailPage')),
    },
    MyLabsWorkoutInProgressPage: {
      screen: loadWhenShown(() => import('./workouts/MyLabsWorkoutInProgressPage')),
      coversTabs: true,
      options: { gestureEnabled: false },
    },
    MyLabsDomainDetailPage: {
      screen: loadWhenShown(() => import('./discover/detail-page/DomainDetailPage')),
    },
  },
  debugPages: {
    LabsDebugPage: { screen: loadWhenShown(() => import('./developer/LabsDebugPage')) },
    LabsMarkdownDebugPage: {
      screen: loadWhenShown(() => import('./developer/LabsMarkdownDebugPage')),
    },
  },
  store: {
    domainFieldName: 'labDomain',
    reducer: labReducer,
    actionCreators: labActionCreators,
    shouldHandleAction,
  },
  uiUpdateListener: manifestUiUpdateListener,
  homePageUpdateListener: lazyListener('discover', () => import('./feed/home/listener')),

  async initialize() {
    subscribeToPersonChange(() => {
      dispatch(labActionCreators.clearLabDomainState());
      void loadData().then(({ changeLabsPerson }) => changeLabsPerson());
    });
    await afterFirstScreen();
    (await import('./fillClients')).fillClients();
  },
  lifecycleHandler: {
    async onMainExperience() {
      await afterFirstScreen();
      await (await loadData()).startLabs();
    },
    onLogout: async () => (await loadData()).forgetLabs(),
  },
  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadData()).deleteLabs();
  },
} satisfies DomainManifest;
