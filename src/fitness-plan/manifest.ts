import type { ComponentType, ReactNode } from 'react';

import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { dispatch } from '#core/store';
import { lazyListener } from '#home/contract';
import { subscribeToPersonChange } from '#platform/authentication';

import { createWobQuestWorkflow, WOB_QUEST_WORKFLOW } from './createWobQuestWorkflow';
import { fitnessActionCreators } from './slices/fitness/actions';
import { defaultDisplayOptions } from './slices/fitness/displayOptions';
import { fitnessReducer, shouldHandleFitnessAction } from './slices/fitness/store';
import { pfpActionCreators } from './slices/pfp/actions';
import { pfpReducer, shouldHandlePfpAction } from './slices/pfp/store';
import { wobQuestActionCreators } from './slices/wob-quest/actions';
import { shouldHandleWobQuestAction, wobQuestReducer } from './slices/wob-quest/store';

declare module '#core/navigation' {
  interface PageParams {
    FitnessHubPage: undefined;

    /** The intake. Without parameters it leads to a new plan. */
    FitnessIntakeFlow:
      | {
          editPlan?: boolean;
          /** The plan has no target yet, and somebody has been measured for one. */
          enhancePlan?: boolean;
          /** The assessment that was taken for the target. */
          sessionIdToWaitFor?: string;
        }
      | undefined;
    /** Where a reminder leads: on to the measurement, and back to the hub. */
    PFPNotificationArrivalPage: { notificationAction: 'BODY_SCAN' | 'MOVEMENT_ASSESSMENT' };
    /** What a measurement has shown. Without a session it shows the newest. */
    PfpMiniResultsPage: { sessionIdToWaitFor?: string } | undefined;
    /** Shows a text while the plan loads, and then opens another page. */
    PfpLoadingPage: {
      navPageName: keyof PageParams;
      navProps?: PageParams[keyof PageParams];
      text: string;
    };

    WobQuestOobeSettingsPage: undefined;

    // A page for developers.
    FitnessHubDebugPage: undefined;
    FitnessUseRhrFromBivoDebugPage: undefined;
    PFPFeedCardsDebug: undefined;
    PFPNotificationsDebug: undefined;
    PFPFeatureGateDebug: undefined;
    PFPDomainDebug: undefined;
    PFPDeleteUserDataDebug: undefined;
    PFPEndpointsConfigDebug: undefined;
    PFPDadeClientDebug: undefined;
    PFPDadeHealthMetricsClientDebug: undefined;
    PFPDadeProgressionWidgetTest: undefined;
    WobQuestUxTesting: undefined;
    WobPageWithProps:
      | { PageComponent?: ComponentType<object>; props?: object; children?: ReactNode }
      | undefined;
  }
}

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.

export const wobQuestManifest = {
  name: 'WobQuest',
  pages: {
    WobQuestOobeSettingsPage: {
      screen: loadWhenShown(() => import('./questionnaires/WobQuestOobeSettingsPage')),
    },
  },
  debugPages: {
    WobQuestUxTesting: {
      screen: loadWhenShown(() => import('./questionnaires/developer/WobQuestUxTesting')),
    },
    WobPageWithProps: {
      screen: loadWhenShown(() => import('./questionnaires/developer/WobPageWithProps')),
    },
  },
  store: {
    domainFieldName: 'wobQuestDomain',
    reducer: wobQuestReducer,
    actionCreators: wobQuestActionCreators,
    shouldHandleAction: shouldHandleWobQuestAction,
  },
  setupWorkflows: { [WOB_QUEST_WORKFLOW]: { createWorkflow: createWobQuestWorkflow } },
  homePageUpdateListener: lazyListener('Wob', () => import('./questionnaires/feed/home/listener')),

  initialize() {
    subscribeToPersonChange(() => dispatch(wobQuestActionCreators.clearWobQuest()));
  },
  lifecycleHandler: {
    onShellAppMount() {
      dispatch(wobQuestActionCreators.initializeWobQuest());
    },
  },
} satisfies DomainManifest;

export const fitnessManifest = {
  name: 'Fitness',
  pages: {
    FitnessHubPage: {
      screen: loadWhenShown(() => import('./hub/FitnessHubPage')),
    },
  },
  debugPages: {
    FitnessHubDebugPage: {
      screen: loadWhenShown(() => import('./hub/developer/FitnessHubDebugPage')),
    },
    FitnessUseRhrFromBivoDebugPage: {
      screen: loadWhenShown(() => import('./hub/developer/FitnessUseRhrFromBivoDebugPage')),
    },
  },
  store: {
    domainFieldName: 'fitnessDomain',
    reducer: fitnessReducer,
    actionCreators: fitnessActionCreators,
    shouldHandleAction: shouldHandleFitnessAction,
  },

  initialize() {
    subscribeToPersonChange(() =>
      dispatch(fitnessActionCreators.setDisplayOptions(defaultDisplayOptions)),
    );
  },
} satisfies DomainManifest;

const loadStart = () => import('./start/startPlan');

export const pfpManifest = {
  name: 'PFP',
  pages: {
    FitnessIntakeFlow: {
      screen: loadWhenShown(() => import('./intake/FitnessIntakeFlow')),
      coversTabs: true,
    },
    PFPNotificationArrivalPage: {
      screen: loadWhenShown(() => import('./intake/PFPNotificationArrivalPage')),
    },
    PfpMiniResultsPage: { screen: loadWhenShown(() => import('./intake/PfpMiniResultsPage')) },
    PfpLoadingPage: { screen: loadWhenShown(() => import('./intake/PfpLoadingPage')) },
  },
  debugPages: {
    PFPFeedCardsDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPFeedCardsDebug')),
    },
    PFPNotificationsDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPNotificationsDebug')),
    },
    PFPFeatureGateDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPFeatureGateDebug')),
    },
    PFPDomainDebug: { screen: loadWhenShown(() => import('./plan/developer/PFPDomainDebug')) },
    PFPDeleteUserDataDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPDeleteUserDataDebug')),
    },
    PFPEndpointsConfigDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPEndpointsConfigDebug')),
    },
    PFPDadeClientDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPDadeClientDebug')),
    },
    PFPDadeHealthMetricsClientDebug: {
      screen: loadWhenShown(() => import('./plan/developer/PFPDadeHealthMetricClientDebug')),
    },
    PFPDadeProgressionWidgetTest: {
      screen: loadWhenShown(() => import('./plan/developer/PFPDadeProgressionWidgetTest')),
    },
  },
  store: {
    domainFieldName: 'pfpDomain',
    reducer: pfpReducer,
    actionCreators: pfpActionCreators,
    shouldHandleAction: shouldHandlePfpAction,
  },
  homePageUpdateListener: lazyListener('PFP', () => import('./feed/home/listener')),
  domainHubUpdateListener: lazyListener('PFP', () => import('./feed/hub/listener')),

  initialize() {
    subscribeToPersonChange(() => {
      dispatch(pfpActionCreators.initialize());
      void loadStart().then(({ startWithNextPerson }) => startWithNextPerson());
    });
  },
  lifecycleHandler: {
    async onMainExperience() {
      await afterFirstFigures();
      await (await loadStart()).startPlan();
    },
    onLogout: async () => (await loadStart()).forgetPlan(),
  },
  onAppDataDeletionRequested: async (scope) =>
    (await import('./plan/deletion')).deleteOnAppDataDeletionRequested(scope),
} satisfies DomainManifest;
