/*
 * Registers the voice tone domain with the app under the name 'Verrin': its pages, its part of the
 * store, its context provider, its listeners and its lifecycle hooks. The module declaration types
 * the parameters of each page name, and the manifest object ties the same names to screens behind
 * dynamic imports. The reducer, the action creators and the summary provider are imported
 * directly, because the object holds them as values. `initialize` resets the domain's state and
 * starts the listeners, while the lifecycle and deletion handlers load their modules when they are
 * called. `satisfies` checks the object against `DomainManifest` but keeps its narrower type.
 */
import { of } from 'rxjs';

import { loadWhenShown, type DomainManifest, type UIUpdateListener } from '#core/manifest';
import { dispatch } from '#core/store';
import { lazyListener } from '#home/contract';
import { subscribeToPersonChange } from '#platform/authentication';

import type { VbmSession } from './data/records';
import { DailySummaryDataProvider } from './data/summaries/DailySummaryDataProvider';
import { initTelvoUploadModule, listenToBand } from './start/listeners';
import { shouldHandleAction, verrinDomainActionCreators, verrinDomainReducer } from './store';

/** A page of the enrollment. Within the flow, open it by its own name. */
type EnrollmentPage =
  | 'EnrollmentDOUWarning'
  | 'EnableBandMicrophone'
  | 'BandGettingReadyPage'
  | 'MicrophoneAccessRequired'
  | 'VBMAccessibilityOnboardingPage'
  | 'CreateVoiceProfile'
  | 'VBMScheduleOOBE'
  | 'EnrollmentGenericError'
  | 'CombinedUtteranceError';

/**
 * Merges these entries into the `PageParams` of the navigation module. This exists for the type
 * checker alone and registers nothing at run time, so a new page also needs its screen in the
 * manifest below.
 */
declare module '#core/navigation' {
  // Extending the record makes every name in `EnrollmentPage` a page without parameters, so a name
  // added to the union is typed here at once. These pages have no screens of their own in the
  // manifest, which registers `VbmOobe` for the flow as a whole.
  interface PageParams extends Record<EnrollmentPage, undefined> {
    /** The two days are ISO dates. Without parameters, the page opens on today. */
    VBMLandingPage: { initialDay?: string; dayToPreload?: string | null } | undefined;
    VBMConversationDetailsPage: {
      /**
       * The whole record is passed, not an id, so whoever opens the page must already hold the
       * session.
       */
      session: VbmSession;
      showToastOnDeletion?: boolean;
      /**
       * A function can't be written as JSON, so these parameters don't survive being saved or put
       * in a link as they are. The caller has to be running to receive the id.
       */
      updateStateWithDeletedSessionIdCallback?: (sessionId: string) => void;
    };
    VBMLandingHubForLabs: undefined;
    VBMLandingHubForInsights: undefined;
    VBMScoreMetricDetailPage: undefined;
    /**
     * All three strings are required, so this page can't be opened without them, unlike the
     * landing page, which accepts no parameters at all.
     */
    VerrinCorvaneWebView: { title: string; uri: string; metricName: string };
    VBMBandBatteryPage: undefined;
    CalendarSyncSettingPage: undefined;
    /** Without parameters, the page was opened from the settings, and reads the store. */
    VBMReEnrollmentPage: { enrollmentStatus: boolean; hasVbmSessions: boolean } | undefined;
    /** The prompts. Either the band or the phone listens to them. */
    EnrollmentPromptContainer: { isByBand: boolean };
    /** The enrollment. It begins with its first page, unless another is given. */
    VbmOobe: { screen: EnrollmentPage } | undefined;
    /**
     * Its screen is registered under `livePages`, where the name is a plain string in a list and
     * not a key. Keep the two spellings the same when renaming it.
     */
    VBMLiveSentiment: undefined;

    // This page is for developers.
    VBMDebugHelpersLandingPage: undefined;
    /**
     * From here to the end, the names match the keys of `debugPages`, which is kept apart from
     * `pages`.
     */
    VerrinDebugPages: undefined;
    LiveSentimentDebugPage: undefined;
    SentimentWorkflowDebugPage: undefined;
    UploadStateDebugPage: undefined;
    ConversationListDebugPage: undefined;
    StateDemoAccessoryPage: undefined;
    PhrasesWidgetDebugPage: undefined;
    AdcToggleDebugPage: undefined;
    VBMBatterySettingsDebugPage: undefined;
    VbmHistoryDataDebugPage: undefined;
    FeedEducationAndFTUEDebugPage: undefined;
    FGSTreatmentsDebugPage: undefined;
    VbmTelvoSessionDebugPage: undefined;
    VoiceJournalDebugPage: undefined;
    PastReflectionsDebugPage: undefined;
  }
}

const manifestUiUpdateListener: UIUpdateListener = {
  name: 'Verrin',
  // The import runs on the first update and not at start. Later updates get the module that is
  // already loaded. The returned promise settles with `afterSync`, so a failure in loading or in
  // the work itself rejects it.
  update: async () => (await import('./start/afterSync')).afterSync(),
};

/**
 * Shared by both deletion handlers, so that they name one path. The module is evaluated once, and
 * both handlers therefore see the same module state.
 */
const loadKeeping = () => import('./data/keeping');

// The manifest of voice tone. This file runs at every start, so whatever draws or fetches is loaded
// only when it is needed.
export const verrinManifest = {
  name: 'Verrin',
  pages: {
    VBMLandingPage: { screen: loadWhenShown(() => import('./screens/landing/VBMLandingPage')) },
    VBMConversationDetailsPage: {
      screen: loadWhenShown(() => import('./screens/details/VBMConversationDetailsPage')),
    },
    VBMLandingHubForLabs: {
      screen: loadWhenShown(() => import('./screens/landing/VBMLandingHubForLabs')),
    },
    VBMLandingHubForInsights: {
      screen: loadWhenShown(() => import('./screens/landing/VBMLandingHubForInsights')),
    },
    VBMScoreMetricDetailPage: {
      screen: loadWhenShown(() => import('./screens/education/VBMScoreMetricDetailPage')),
    },
    VerrinCorvaneWebView: {
      screen: loadWhenShown(() => import('./screens/education/VerrinCorvaneWebView')),
    },
    VBMBandBatteryPage: {
      screen: loadWhenShown(() => import('./settings/page/VBMBandBatteryPage')),
    },
    CalendarSyncSettingPage: {
      screen: loadWhenShown(() => import('./settings/calendar/CalendarSyncSettingPage')),
    },
    VBMReEnrollmentPage: {
      screen: loadWhenShown(() => import('./enrollment/pages/VBMReEnrollmentPage')),
    },
    VbmOobe: {
      screen: loadWhenShown(() => import('./enrollment/flow/ToneMapEnrollmentFlow')),
      holdsWork: true,
    },
  },
  debugPages: {
    VBMDebugHelpersLandingPage: {
      screen: loadWhenShown(() => import('./developer/menu/VBMDebugHelpersLandingPage')),
    },
    VerrinDebugPages: { screen: loadWhenShown(() => import('./developer/pages/VerrinDebugPages')) },
    LiveSentimentDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/LiveSentimentDebugPage')),
    },
    SentimentWorkflowDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/SentimentWorkflowDebugPage')),
    },
    UploadStateDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/UploadStateDebugPage')),
    },
    ConversationListDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/ConversationListDebugPage')),
    },
    StateDemoAccessoryPage: {
      screen: loadWhenShown(() => import('./developer/pages/StateDemoAccessoryPage')),
    },
    PhrasesWidgetDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/PhrasesWidgetDebugPage')),
    },
    AdcToggleDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/AdcToggleDebugPage')),
    },
    VBMBatterySettingsDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/VBMBatterySettingsDebugPage')),
    },
    VbmHistoryDataDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/VbmHistoryDataDebugPage')),
    },
    FeedEducationAndFTUEDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/FeedEducationAndFTUEDebugPage')),
    },
    FGSTreatmentsDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/FGSTreatmentsDebugPage')),
    },
    VbmTelvoSessionDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/VbmTelvoSessionDebugPage')),
    },
    VoiceJournalDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/VoiceJournalDebugPage')),
    },
    PastReflectionsDebugPage: {
      screen: loadWhenShown(() => import('./developer/pages/PastReflectionsDebugPage')),
    },
  },
  livePages: [
    {
      name: 'VBMLiveSentiment',
      screen: loadWhenShown(() => import('./live/VBMLiveSentiment')),
      isDisabled: of(false),
    },
  ],
  store: {
    domainFieldName: 'verrinDomain',
    reducer: verrinDomainReducer,
    actionCreators: verrinDomainActionCreators,
    shouldHandleAction,
  },
  contextProviders: [DailySummaryDataProvider],
  uiUpdateListener: manifestUiUpdateListener,
  homePageTile: { view: loadWhenShown(() => import('./feed/home/tile/VerrinHomePageTile')) },
  homePageUpdateListener: lazyListener('Tone', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Tone', () => import('./feed/hub/listener')),

  // The order matters: the state is reset before the upload module and the band listener start, so
  // this first reset can't wipe anything that they put in the store. Call it once, since a second
  // call would subscribe to changes of person again.
  initialize() {
    // The wrapper takes no arguments, so whatever the subscription passes to its callback is
    // ignored. It creates a new action each time.
    const reset = () => dispatch(verrinDomainActionCreators.resetDomainState());
    reset();
    // Resets the same state when the person changes, so that one person's voice tone data doesn't
    // stay in this part of the store for the next.
    subscribeToPersonChange(reset);
    initTelvoUploadModule();
    listenToBand();
  },
  lifecycleHandler: {
    // Both hooks load the same module, so whichever runs first pays for the loading. Reaching the
    // main experience runs the full start, while a new day just loads the history again.
    onMainExperience: async () => (await import('./start/startTone')).startTone(),
    onNewDay: async () => (await import('./start/startTone')).loadToneHistory(),
  },
  // The scope is handed on unchanged, here and in the deletion below. Both return the promise of
  // the work, so the caller can wait for it and sees a failure as a rejection.
  onPrepareForAppDataDeletionRequested: async (scope) =>
    (await loadKeeping()).prepareForToneDeletion(scope),
  onAppDataDeletionRequested: async (scope) => (await loadKeeping()).deleteToneFromDevice(scope),
} satisfies DomainManifest;
