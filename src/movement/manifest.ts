import { afterFirstScreen } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';
import { subscribeToPersonChange } from '#platform/authentication';
import type { PlaylistItem } from '#ui/media-player';

import { braskActionCreators } from './actions';
import type { AssessmentEndCallback } from './base/AssessmentOutcome';
import { forgetSlice } from './base/forgetSlice';
import type { FitnessMetric, FullCorrectiveSet, Score, SessionDataResult } from './base/records';
import { braskReducer, shouldHandleAction } from './store';

declare module '#core/navigation' {
  interface PageParams {
    /** The entry from other domains. By default it shows the domain page. */
    BraskMainPageWrapper: { pageToShow?: 'DomainPage' | 'WelcomePage' } | undefined;
    /** Every assessment begins here. */
    BraskSetupPage: {
      /** Whether the person has no result yet. */
      firstTimeUser: boolean;
      assessmentEndCallback: AssessmentEndCallback;
      /** Says that the service couldn't read an exercise of the last assessment. */
      serverErrorModal?: boolean;
    };
    BraskCapturePage: {
      /** The guide videos begin with an introduction to each exercise. */
      showInstructions: boolean;
      assessmentEndCallback: AssessmentEndCallback;
    };
    /** Shown when nobody has stood in front of the camera for a minute. It offers another try. */
    BraskCaptureTimeoutPage: {
      showInstructions: boolean;
      assessmentEndCallback: AssessmentEndCallback;
    };
    MissingPermissionsPage: undefined;
    /** Shows the result of the given session as soon as there is one. */
    BraskResultsPage: {
      arrivedFromAssessment: boolean;
      sessionIdToWaitFor?: string;
      selectedSessionDataResult?: SessionDataResult;
    };
    BraskAssessmentOverviewPage: { latestUserScore?: Score } | undefined;
    BraskScoreDetailsPage: { metric: FitnessMetric };
    /** Plays one film, and closes at its end. */
    MultipleVideoPlayer: {
      videoUrl: string;
      videoName: string;
      assetId?: string;
      contentType: string;
      /** By default, nothing plays until the person starts it. */
      autoPlay?: boolean;
    };
    /** Plays a set of correctives: one film for each exercise. */
    BraskMediaPlayer: {
      playlist: readonly PlaylistItem[];
      exercises: FullCorrectiveSet;
      contentType: string;
      /** Closes the page after the last film. */
      backOnEnd: boolean;
      onStartPlaying?: () => void;
      onSessionEnd?: () => void;
    };

    // Pages for developers.
    BraskDebugFlagsPage: undefined;
    BraskUxWipPage: undefined;
    ChunkUploadingTestPage: undefined;
    CameraWithUploaderPage: undefined;
    PersonDetectionConfigPage: undefined;
    PersonDetectionPollPage: undefined;
    EndpointsConfigPage: undefined;
  }
}

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const braskManifest = {
  name: 'Brask',
  pages: {
    BraskMainPageWrapper: {
      screen: loadWhenShown(() => import('./pages/welcome/BraskMainPageWrapper')),
      deepLinkEnabled: true,
    },
    // These pages close and replace one another, and all of them cover the tab bar, as a press on
    // it would end a recording.
    BraskSetupPage: {
      screen: loadWhenShown(() => import('./pages/setup/BraskSetupPage')),
      coversTabs: true,
    },
    BraskCapturePage: {
      screen: loadWhenShown(() => import('./capture/page/BraskCapturePage')),
      holdsWork: true,
    },
    MissingPermissionsPage: {
      screen: loadWhenShown(() => import('./pages/setup/MissingPermissionsPage')),
      coversTabs: true,
    },
    BraskCaptureTimeoutPage: {
      screen: loadWhenShown(() => import('./pages/setup/BraskCaptureTimeoutPage')),
      coversTabs: true,
    },
    BraskResultsPage: { screen: loadWhenShown(() => import('./pages/results/BraskResultsPage')) },
    BraskAssessmentOverviewPage: {
      screen: loadWhenShown(() => import('./pages/results/BraskAssessmentOverviewPage')),
    },
    BraskScoreDetailsPage: {
      screen: loadWhenShown(() => import('./pages/results/BraskScoreDetailsPage')),
    },
    MultipleVideoPlayer: {
      screen: loadWhenShown(() => import('./pages/player/FullscreenVideoOpener')),
      coversTabs: true,
    },
    BraskMediaPlayer: {
      screen: loadWhenShown(() => import('./pages/player/BraskMediaPlayerPage')),
    },
  },
  debugPages: {
    BraskDebugFlagsPage: {
      screen: loadWhenShown(() => import('./developer/BraskDebugFlagsPage')),
    },
    BraskUxWipPage: { screen: loadWhenShown(() => import('./developer/BraskUxWipPage')) },
    ChunkUploadingTestPage: {
      screen: loadWhenShown(() => import('./developer/ChunkUploadingTestPage')),
    },
    CameraWithUploaderPage: {
      screen: loadWhenShown(() => import('./developer/CameraWithUploaderPage')),
    },
    PersonDetectionConfigPage: {
      screen: loadWhenShown(() => import('./developer/PersonDetectionConfigPage')),
    },
    PersonDetectionPollPage: {
      screen: loadWhenShown(() => import('./developer/PersonDetectionPollPage')),
      options: { gestureEnabled: false },
    },
    EndpointsConfigPage: {
      screen: loadWhenShown(() => import('./developer/EndpointsConfigPage')),
    },
  },
  store: {
    domainFieldName: 'braskDomain',
    reducer: braskReducer,
    actionCreators: braskActionCreators,
    shouldHandleAction,
  },
  homePageUpdateListener: lazyListener('Movement', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Movement', () => import('./feed/hub/listener')),

  async initialize() {
    subscribeToPersonChange(forgetSlice);
    await afterFirstScreen();
    await (await import('./start/startMovement')).safeInitializeBraskDomainLocally();
  },
  lifecycleHandler: {
    async onMainExperience() {
      await afterFirstScreen();
      await (await import('./start/startMovement')).safeInitializeBraskDomainAfterLogin();
    },
    onLogout: async () => (await import('./start/deleteMovementData')).deleteOnLogout(),
  },
  onAppDataDeletionRequested: async (scope) =>
    (await import('./start/deleteMovementData')).deleteOnAppDataDeletionRequested(scope),
} satisfies DomainManifest;
