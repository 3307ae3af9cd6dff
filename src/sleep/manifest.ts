/*
 * Registers the sleep domain with the application: its pages, its slice of the store, its
 * listeners, and what happens at a start, a sign-out and a deletion. The actions and the reducer
 * are imported directly, because the slice has to exist from the start; screens, listeners and the
 * start's own work sit behind dynamic imports. `initialize` first sets the store, then waits for
 * the first screen, and only then loads the rest. A sign-out and a full deletion go through the
 * same function.
 */
import { afterFirstScreen } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest, type UIUpdateListener } from '#core/manifest';
import { dispatch } from '#core/store';
import { lazyListener } from '#home/contract';

import { sleepDomainActionCreators } from './actions';
import type { SleepSingle } from './content/SleepSingle';
import type { SleepDetailBiometric } from './landing/figures';
import { shouldHandleAction, sleepDomainReducer } from './store';

/**
 * Adds this domain's pages to the navigation's list of parameters. The keys have to match those of
 * `pages` below, since these types are what a caller's parameters are checked against.
 */
declare module '#core/navigation' {
  interface PageParams {
    /** The page opens on last night. */
    SleepLandingPage: undefined;
    /**
     * The reference time and the granularity together say which period the page opens with. The
     * title is the one parameter that may be left out.
     */
    SleepBiometricDetailPage: {
      biometric: SleepDetailBiometric;
      /** An ISO text. */
      initialReferenceTime: string;
      /** A year opens on its month. */
      initialTimeGranularity: 'D' | 'W' | 'M' | 'Y';
      timeZone: string;
      pageTitle?: string;
    };
    /**
     * Takes no time and no granularity, as the page explains a figure rather than showing a period
     * of it.
     */
    SleepPureInformationPage: { biometric: SleepDetailBiometric; pageTitle?: string };
    /**
     * The item itself is the parameter, not a key to look it up by.
     */
    SinglesStaticInProgressPage: SleepSingle;
  }
}

/**
 * The update loads the processing code when the first event arrives. Its promise is that of
 * `updateSleepAfterSync`, so whoever waits for it also waits for that work and sees its failure.
 */
const manifestUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeNappikShell',
  update: async (event) => (await import('./data/processing')).updateSleepAfterSync(event),
};

/**
 * Shared by the sign-out and the full deletion. The promise settles once everything is forgotten,
 * not when the module is loaded.
 */
const forgetAll = async () => (await import('./start/forgetSleep')).forgetSleep();

/**
 * One object for two names: SleepLandingPage and SleepLandingDebugPage open the same screen, so a
 * change here reaches both.
 */
const landingPage = {
  screen: loadWhenShown(() => import('./landing/pages/SleepLandingPage')),
};

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
export const sleepDomainManifest = {
  name: 'NappikDomain',
  pages: {
    SleepLandingPage: landingPage,
    SleepBiometricDetailPage: {
      screen: loadWhenShown(() => import('./landing/pages/detail/SleepBiometricDetailPage')),
    },
    SleepPureInformationPage: {
      screen: loadWhenShown(() => import('./landing/pages/detail/SleepPureInformationPage')),
    },
    SinglesStaticInProgressPage: {
      screen: loadWhenShown(() => import('./content/SinglesStaticInProgressPage')),
    },
  },
  debugPages: {
    SleepDebugPages: { screen: loadWhenShown(() => import('./developer/SleepDebugPages')) },
    SleepComponentsPage: { screen: loadWhenShown(() => import('./developer/SleepComponentsPage')) },
    SleepLandingDebugPage: landingPage,
    DebugZpxPage: { screen: loadWhenShown(() => import('./developer/content/DebugZpxPage')) },
    SleepEventsDebugPage: {
      screen: loadWhenShown(() => import('./developer/SleepEventsDebugPage')),
    },
  },
  homePageTile: { view: loadWhenShown(() => import('./landing/figures/NappikHomeTile')) },
  store: {
    domainFieldName: 'sleepDomain',
    reducer: sleepDomainReducer,
    actionCreators: sleepDomainActionCreators,
    shouldHandleAction,
  },
  uiUpdateListener: manifestUiUpdateListener,
  homePageUpdateListener: lazyListener('Sleep', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('Sleep', () => import('./feed/hub/listener')),

  // The dispatch stands before the wait, so that the granularity is set before anything can be
  // drawn. In the reducer it also moves the beginning of the range to one day before its end. The
  // imported start comes after the first screen, so it doesn't hold that screen up.
  async initialize() {
    dispatch(sleepDomainActionCreators.setSleepDomainTimeGranularity('D'));
    await afterFirstScreen();
    (await import('./start/startSleep')).startSleep();
  },
  lifecycleHandler: { onLogout: forgetAll },
  // A scope other than "All" leaves the sleep data alone. The wait matters: without it the
  // deletion would count as done while texts and figures were still being removed.
  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await forgetAll();
  },
} satisfies DomainManifest;
