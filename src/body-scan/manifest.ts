import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import type { PageHandle } from '#core/navigation';
import { lazyListener } from '#home/contract';
import { LogoutListener } from '#platform/authentication';
import type { WebViewPageParams } from '#ui/pages';

import { vbcDomainActionCreators } from './actions';
import { shouldHandleAction, vbcDomainReducer } from './store';

declare module '#core/navigation' {
  interface PageParams {
    /** The way to the camera, and the capture itself. */
    TwirlCaptureNavigationWrapper: {
      /** By default, the history decides this. */
      isFirstTimeUser?: boolean;
      /**
       * Called in place of what usually follows a capture: the landing page, or a step back. It has
       * to close the page, which may be closed already.
       */
      onCaptureEnd?: (outcome: 'completed' | 'canceled', page: PageHandle) => void;
    };
    StartupFlowNavigationWrapper: undefined;
    VBCResultPageNavigationWrapper: {
      /** The session of a scan that has just been taken. */
      latestTwirlSessionId?: string;
    };
    BodyFatScoreDetailPageNavigationWrapper: { initialChartTypeOption?: 'BODY FAT' | 'WEIGHT' };
    /** By default, this page shows the waist-to-hip ratio. */
    MetricDetailPageNavigationWrapper: { chartType?: 'BMI' | 'WAIST AND HIP' | 'FFMI' | 'MMP' };
    ClinicalValidation: undefined;
    RivuzeVbcCorvaneWebView: WebViewPageParams;
    VbcFeedbackPage: { vbcSessionId: string };
    VbcRemindersPage: undefined;
    VbcDebugPage: undefined;
    WIPDebugPage: undefined;
  }
}

const confirmBackup = async () => (await import('./history/backup')).confirmBackup();

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const rivuzeVbcManifest = {
  name: 'RivuzeVbc',
  pages: {
    // The first-time page is replaced by the capture, so both cover the tabs.
    TwirlCaptureNavigationWrapper: {
      screen: loadWhenShown(() => import('./onboarding/TwirlCaptureNavigationWrapper')),
      holdsWork: true,
    },
    StartupFlowNavigationWrapper: {
      screen: loadWhenShown(() => import('./onboarding/StartupFlowNavigationWrapper')),
      coversTabs: true,
    },
    VBCResultPageNavigationWrapper: {
      screen: loadWhenShown(() => import('./results/landing/VBCResultPageNavigationWrapper')),
    },
    BodyFatScoreDetailPageNavigationWrapper: {
      screen: loadWhenShown(
        () => import('./results/details/BodyFatScoreDetailPageNavigationWrapper'),
      ),
    },
    MetricDetailPageNavigationWrapper: {
      screen: loadWhenShown(() => import('./results/details/MetricDetailPageNavigationWrapper')),
    },
    ClinicalValidation: {
      screen: loadWhenShown(() => import('./results/details/ClinicalValidation')),
    },
    RivuzeVbcCorvaneWebView: {
      screen: loadWhenShown(async () => ({
        default: (await import('#ui/pages')).RivuzeCorvaneCSWebView,
      })),
    },
    VbcFeedbackPage: { screen: loadWhenShown(() => import('./common/views/VbcFeedbackPage')) },
    VbcRemindersPage: { screen: loadWhenShown(() => import('./common/views/VbcRemindersPage')) },
  },
  debugPages: {
    VbcDebugPage: { screen: loadWhenShown(() => import('./developer/VbcDebugPage')) },
    WIPDebugPage: { screen: loadWhenShown(() => import('./developer/WIPDebugPage')) },
  },
  store: {
    domainFieldName: 'vbcDomain',
    reducer: vbcDomainReducer,
    actionCreators: vbcDomainActionCreators,
    shouldHandleAction,
  },
  homePageUpdateListener: lazyListener('Body', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Body', () => import('./feed/hub/listener')),

  async initialize() {
    LogoutListener.registerLogoutListener(() => void confirmBackup());
    // The backup's last confirmation is part of a sign-out, which waits for the answer.
    LogoutListener.registerLastRound(confirmBackup);
    await afterFirstFigures();
    (await import('./start/startBodyScan')).startBodyScan();
  },
  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope !== 'VBC' && scope !== 'All') return;
    await (await import('./history/deletion')).prepareScanDeletion();
  },
  async onAppDataDeletionRequested(scope) {
    if (scope !== 'VBC' && scope !== 'All') return;
    await (await import('./history/deletion')).deleteStoredScans();
  },
} satisfies DomainManifest;
