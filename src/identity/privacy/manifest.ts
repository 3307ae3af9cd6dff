import { addConnectivityEventListener } from '#connectivity/accessory';
import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { dispatch, getState } from '#core/store';
import { lazyListener } from '#home/contract';
import type { ClaimVerificationType } from '#identity/verification';
import { subscribeToPersonChange } from '#platform/authentication';

import { privacyActionCreators } from './actions';
import type { SingleScope } from './deletion/scopeTexts';
import { privacyReducer, shouldHandleAction } from './store';

declare module '#core/navigation' {
  interface PageParams {
    HealthDataPage: undefined;
    SayraPrivacyPage: undefined;
    SayraForRivuzeEducationPage: undefined;
    PrivacyEducationPage: undefined;
    ProfileDeletionPage: undefined;
    ProfileDeletionSuccessPage: undefined;
    PrivacyDataDownloadPrestitialPage: undefined;
    PrivacyDataDownloadPage: undefined;
    PrivacyDataDownloadSuccessPage: undefined;
    DomainDeletionPage: { deletionScope: SingleScope };
    DomainDeletionSuccessPage: { deletionScope: SingleScope };
    PrivacyAddClaimPage: { selectedPersonId: string };
    PrivacyOTPCodeVerificationPage: {
      /** What follows the proof. "CONFIRM" returns to the page that has asked. */
      privacyActionType: 'DOWNLOAD' | 'DELETE' | 'CONFIRM';
      selectedPersonId: string;
      pageVerificationType: ClaimVerificationType;
    };
    PrivacyOTPTooManyAttemptsPage: undefined;
    PrivacyDebugPages: undefined;
  }
}

const NO_SWIPE_BACK = { gestureEnabled: false };

const forgetProfileDeletion = () => dispatch(privacyActionCreators.clearProfileDeletion());

function forgetPerson(): void {
  dispatch(privacyActionCreators.clearPrivacySetting());
  dispatch(privacyActionCreators.clearUpdatingPrivacySetting());
  dispatch(privacyActionCreators.clearDataDownloadRequest());
  dispatch(privacyActionCreators.clearDeletingSingleScope());
  // A successful deletion signs the person out, and the signed-out page reports it.
  if (getState().privacyDomain?.profileDeletion?.status !== 'SUCCESS') forgetProfileDeletion();
}

function listenToBand(): void {
  addConnectivityEventListener((event) => {
    if (event.payloadType !== 'SessionEvent' || event.payloadValue !== 'Connected') return;
    import('./requests/sayraActions')
      .then(({ sayraActions }) => sayraActions.onBandConnected())
      .catch(async (error: unknown) => {
        const { log } = await import('./log');
        log.error(`the band missed the Sayra opt-in: ${String(error)}`);
      });
  });
}

const loadLifecycleHandler = async () => (await import('./start')).privacyLifecycleHandler;

export const privacyManifest = {
  name: 'Privacy',
  pages: {
    HealthDataPage: { screen: loadWhenShown(() => import('./health-data/HealthDataPage')) },
    PrivacyEducationPage: {
      screen: loadWhenShown(() => import('./education/PrivacyEducationPage')),
    },

    SayraPrivacyPage: { screen: loadWhenShown(() => import('./sayra/SayraPrivacyPage')) },
    SayraForRivuzeEducationPage: {
      screen: loadWhenShown(() => import('./sayra/SayraForRivuzeEducationPage')),
    },

    DomainDeletionPage: { screen: loadWhenShown(() => import('./deletion/DomainDeletionPage')) },
    DomainDeletionSuccessPage: {
      screen: loadWhenShown(() => import('./deletion/DomainDeletionSuccessPage')),
    },
    ProfileDeletionPage: { screen: loadWhenShown(() => import('./deletion/ProfileDeletionPage')) },
    ProfileDeletionSuccessPage: {
      screen: loadWhenShown(() => import('./deletion/ProfileDeletionSuccessPage')),
      options: NO_SWIPE_BACK,
      coversTabs: true,
    },

    PrivacyDataDownloadPrestitialPage: {
      screen: loadWhenShown(() => import('./download/PrivacyDataDownloadPrestitialPage')),
    },
    PrivacyDataDownloadPage: {
      screen: loadWhenShown(() => import('./download/PrivacyDataDownloadPage')),
    },
    PrivacyDataDownloadSuccessPage: {
      screen: loadWhenShown(() => import('./download/PrivacyDataDownloadSuccessPage')),
    },

    PrivacyAddClaimPage: {
      screen: loadWhenShown(() => import('./verification/PrivacyAddClaimPage')),
    },
    PrivacyOTPCodeVerificationPage: {
      screen: loadWhenShown(() => import('./verification/PrivacyOTPCodeVerificationPage')),
      options: NO_SWIPE_BACK,
    },
    PrivacyOTPTooManyAttemptsPage: {
      screen: loadWhenShown(() => import('./verification/PrivacyOTPTooManyAttemptsPage')),
      options: NO_SWIPE_BACK,
    },
  },
  debugPages: {
    PrivacyDebugPages: { screen: loadWhenShown(() => import('./developer/PrivacyDebugPages')) },
  },
  store: {
    domainFieldName: 'privacyDomain',
    reducer: privacyReducer,
    actionCreators: privacyActionCreators,
    shouldHandleAction,
  },
  settingsSection: { view: loadWhenShown(() => import('./PrivacySettingsSection')) },
  homePageUpdateListener: lazyListener('privacyDomain', () => import('./feed/home/listener')),
  initialize() {
    subscribeToPersonChange(forgetPerson);
    listenToBand();
  },
  lifecycleHandler: {
    onAccountAuthenticated: forgetProfileDeletion,
    async onMainExperience() {
      await afterFirstFigures();
      await (await loadLifecycleHandler()).onMainExperience();
    },
    onNewDay: async () => (await loadLifecycleHandler()).onMainExperience(),
    onLogout: async () => (await loadLifecycleHandler()).onLogout(),
  },
} satisfies DomainManifest;
