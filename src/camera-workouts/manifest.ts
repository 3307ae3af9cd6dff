import type { ComponentType } from 'react';

import { aiwReducer, shouldHandleAction } from '#camera-workouts/slice';
import type {
  WorkoutCancellation,
  WorkoutCompletionResult,
  WorkoutResultsProps,
} from '#camera-workouts/vocabulary';
import { loadWhenShown, type DomainManifest } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    /** Starts a workout, and calls one of the two back at its end. */
    AiwIngressPage: {
      /** As the catalog has delivered it. */
      contentMetadata: unknown;
      contentId: string;
      onWorkoutCompleted: (result: WorkoutCompletionResult) => void;
      onWorkoutCanceled?: (result: WorkoutCancellation) => void;
    };
    AiwSetupPages: {
      /** They have trained before. */
      showOnlyMandatoryInstructions?: boolean;
      /** The leveler was left to read them again. */
      returnToSetupInstructions?: boolean;
    };
    /** All from the leveler to the end. */
    AiwExperience: undefined;
    AiwDetailsPage: undefined;
    AiwMockCongratulationsPage: { resultsModal: ComponentType<WorkoutResultsProps> };

    // For developers.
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

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const aiwManifest = {
  name: 'Aiw',
  pages: {
    AiwDetailsPage,
    // The next two take its place. Unlike them it has no button, and can be swiped away.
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
    // `aiwActionCreators` stay out of the store's list: movement has a creator of the same name there.
    actionCreators: {},
    shouldHandleAction,
  },
  lifecycleHandler: { onLogout: async () => (await import('./deletion')).deleteOnLogout() },
  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await import('./deletion')).endWorkout();
  },
  onAppDataDeletionRequested: async (scope) =>
    (await import('./deletion')).deleteOnAppDataDeletionRequested(scope),
} satisfies DomainManifest;
