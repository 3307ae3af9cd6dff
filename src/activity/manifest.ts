import type { ActivityBiometricName } from '#activity/data';
import type { ActivitySessionSummary } from '#biometrics/requests';
import { afterFirstScreen } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest, type UIUpdateListener } from '#core/manifest';
import { lazyListener } from '#home/contract';
import type { CreationType, SessionSubtype } from '#platform/health-data';

import { activityDomainActionCreators } from './actions';
import { subscribeToChannels } from './channels/subscribeToChannels';
import { activityDomainReducer, shouldHandleAction } from './store';

// Times are ISO 8601 texts.
declare module '#core/navigation' {
  interface PageParams {
    /** The landing page. Without a window it opens on today. */
    ActivityPage: {
      initialTimeWindow?: { referenceTime: string; timeGranularity: 'D' | 'W' | 'M' };
    };
    ActivityDeepLinkingWrapperPage: undefined;
    ActivityFTUELandingPage: undefined;
    ActivityGoalsSettingsPage: undefined;
    ActivityScoreInformationPage: undefined;
    ActivityBiometricDetailPage: {
      biometric: ActivityBiometricName;
      initialReferenceTime: string;
      initialTimeGranularity: 'D' | 'W' | 'M';
      timeZone: string;
    };

    // These two pages show screens of the live workout.
    ActivitySessionDetailsPage: {
      sessionId: string;
      /** The session's version, or an empty text if the caller doesn't know it. */
      sessionVersion: string;
      // The page shows these details until the session is loaded.
      sessionStartTime?: string;
      sessionEndTime?: string;
      sessionSubtype?: SessionSubtype;
      sessionCreation?: CreationType | null;
      sessionSummary?: Partial<ActivitySessionSummary>;
      /** Called when the session has been deleted. */
      onActivitySessionUpdated?: () => void;
      debugPostWorkoutSummary?: boolean;
    };
    /** Shows the workout that is in progress, or else begins one of this type. */
    LiveWorkoutOngoingSessionPage: { sessionSubtype?: SessionSubtype };
    LiveWorkoutLivePage: undefined;
    LiveHeartRateLivePage: { ingressIdentifier?: string };
    InteractiveExerciseInformationPage: {
      exerciseDescriptiveName: string;
      videoAssetId?: string;
      videoAssetLocation?: string;
      frameMediaId?: string;
      errorSupport: boolean;
      isPerfectExercise: boolean;
      /** How many repetitions showed each form error, by its name. */
      results: Record<string, number>;
    };
  }
}

const manifestUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeActivityShell',
  update: async (event) => (await import('#activity/data')).updateActivityAfterSync(event),
};

const forgetAll = async () => (await import('./start/forgetStoredData')).forgetAll();

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const activityManifest = {
  name: 'Activity',
  pages: {
    ActivityPage: { screen: loadWhenShown(() => import('./landing/page/ActivityPage')) },
    ActivityDeepLinkingWrapperPage: {
      screen: loadWhenShown(() => import('./landing/page/ActivityDeepLinkingWrapperPage')),
    },
    ActivityFTUELandingPage: {
      screen: loadWhenShown(() => import('./landing/first-run/ActivityFTUELandingPage')),
    },
    ActivityScoreInformationPage: {
      screen: loadWhenShown(() => import('./landing/score-info/ScoreInfoPage')),
    },
    ActivityBiometricDetailPage: {
      screen: loadWhenShown(() => import('./landing/details/ActivityBiometricDetailPage')),
    },
    ActivityGoalsSettingsPage: {
      screen: loadWhenShown(() => import('./goals/ActivityGoalsSettingsPage')),
    },
  },
  settingsSection: { view: loadWhenShown(() => import('./goals/ActivityGoalsSectionItem')) },
  debugPages: {
    ActivityNotificationsDebugPage: {
      screen: loadWhenShown(() => import('./developer/ActivityNotificationsDebugPage')),
    },
    ActivityYearCarouselDebugPage: {
      screen: loadWhenShown(() => import('./developer/demos/ActivityYearCarouselDebugPage')),
    },
    BiometricDetailPageDemo: {
      screen: loadWhenShown(() => import('./developer/demos/BiometricDetailPageDemo')),
    },
    PelkaRecordsDebugPage: {
      screen: loadWhenShown(() => import('./developer/health-data/PelkaRecordsDebugPage')),
    },
    PelkaSessionsDebugPage: {
      screen: loadWhenShown(() => import('./developer/health-data/PelkaSessionsDebugPage')),
    },
  },
  store: {
    domainFieldName: 'activityDomain',
    reducer: activityDomainReducer,
    actionCreators: activityDomainActionCreators,
    shouldHandleAction,
  },
  uiUpdateListener: manifestUiUpdateListener,
  homePageUpdateListener: lazyListener('Activity', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Activity', () => import('./feed/hub/listener')),

  async initialize() {
    // This can't wait: a message that nobody hears may be a workout that nobody stores.
    subscribeToChannels();
    await afterFirstScreen();
    (await import('./start/startActivity')).startActivity();
  },
  requestFirstFigures: async () =>
    (await import('#activity/data')).activitySummaries.preloadPresent(),
  lifecycleHandler: { onLogout: forgetAll },
  async onAppDataDeletionRequested(scope) {
    if (scope !== 'All') return;
    await (await import('./channels/waitingWorkouts')).deleteWaitingWorkouts();
    await forgetAll();
  },
} satisfies DomainManifest;
