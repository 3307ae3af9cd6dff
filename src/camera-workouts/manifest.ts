import type { ComponentType } from 'react';

import { aiwReducer, forgetProfile, shouldHandleAction } from '#camera-workouts/slice';
import type {
  WorkoutCancellation,
  WorkoutCompletionResult,
  WorkoutResultsProps,
} from '#camera-workouts/vocabulary';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { subscribeToPersonChange } from '#platform/authentication';

declare module '#core/navigation' {
  interface PageParams {
    /** Starts a workout, and calls one of the two callbacks at its end. */
    AiwIngressPage: {
      /** The workout's content as the catalog delivers it. */
      contentMetadata: unknown;
      contentId: string;
      onWorkoutCompleted: (result: WorkoutCompletionResult) => void;
      onWorkoutCanceled?: (result: WorkoutCancellation) => void;
    };
    AiwSetupPages: {
      /** Whether the person has trained before. */
      showOnlyMandatoryInstructions?: boolean;
      /** Whether the person has left the leveler to read the instructions again. */
      returnToSetupInstructions?: boolean;
    };
    /** The whole workout, from the leveler to the end. */
    AiwExperience: undefined;
    AiwDetailsPage: undefined;
    AiwMockCongratulationsPage: { resultsModal: ComponentType<WorkoutResultsProps> };

    // Pages for developers.
    AiwAlgoOrchestration: undefined;
    CheckInDetailsPage: undefined;
    ArvexDebugPage: undefined;
    DebugFeatures: undefined;
    CameraDebuggingPage: undefined;
    WorkoutAssetsDebugPage: undefined;
    WaiAutomation: undefined;
  }
}

const AiwDetailsPage = {
  screen: loadWhenShown(() => import('./screens/entry/AiwDetailsPage')),
};

// This file is loaded at every start. Everything that draws or fetches is only loaded when it's
// needed.
export const aiwManifest = {
  name: 'Aiw',
  pages: {
    AiwDetailsPage,
    // The next two pages replace this one. Unlike them it has no button, and can be swiped away.
    AiwIngressPage: {
      screen: loadWhenShown(() => import('./screens/entry/AiwIngressPage')),
      holdsWork: true,
      options: { gestureEnabled: true },
    },
    AiwSetupPages: {
      screen: loadWhenShown(() => import('./screens/setup/AiwSetupPages')),
      holdsWork: true,
    },
    AiwExperience: {
      screen: loadWhenShown(() => import('./screens/experience/AiwExperience')),
      holdsWork: true,
    },
    AiwMockCongratulationsPage: {
      screen: loadWhenShown(() => import('./screens/entry/AiwMockCongratulationsPage')),
      coversTabs: true,
    },
  },
  debugPages: {
    AiwAlgoOrchestration: {
      screen: loadWhenShown(() => import('./developer/AiwAlgoOrchestration')),
    },
    AiwDetailsPage,
    CheckInDetailsPage: {
      screen: loadWhenShown(() => import('./screens/entry/CheckInDetailsPage')),
    },
    ArvexDebugPage: { screen: loadWhenShown(() => import('./developer/ArvexDebugPage')) },
    DebugFeatures: { screen: loadWhenShown(() => import('./developer/DebugFeatures')) },
    CameraDebuggingPage: { screen: loadWhenShown(() => import('./developer/CameraDebuggingPage')) },
    WorkoutAssetsDebugPage: {
      screen: loadWhenShown(() => import('./developer/WorkoutAssetsDebugPage')),
    },
    WaiAutomation: { screen: loadWhenShown(() => import('./developer/WaiAutomation')) },
  },
  store: {
    domainFieldName: 'aiwDomain',
    reducer: aiwReducer,
    // The `aiwActionCreators` aren't added to the store's list, as movement has a creator of the
    // same name there.
    actionCreators: {},
    shouldHandleAction,
  },
  initialize() {
    subscribeToPersonChange(forgetProfile);
  },
  lifecycleHandler: { onLogout: async () => (await import('./deletion')).deleteOnLogout() },
  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await import('./deletion')).endWorkout();
  },
  onAppDataDeletionRequested: async (scope) =>
    (await import('./deletion')).deleteOnAppDataDeletionRequested(scope),
} satisfies DomainManifest;
