/*
 * Describes this domain to the app: its page, a debug page, the setup workflow, its part of the
 * store and a listener for the home page. The screens and the listener are given as import
 * functions, so their modules aren't loaded along with the manifest.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';

import { rivuzeIdentityActionCreators } from './actions';
import { DOMAIN_NAME, WORKFLOW_NAME } from './constants';
import { rivuzeIdentityReducer, shouldHandleAction } from './store';
import { createWorkflow } from './workflow/createWorkflow';

/**
 * The two PIN pages have their parameters typed here, but their screens are registered in the
 * workflow's own navigator and not below.
 */
declare module '#core/navigation' {
  interface PageParams {
    VerificationInfoPage: undefined;
    MyTeamHelloWorld: { name?: string };
    PinPrestitial: undefined;
    PinVerificationSuccess: undefined;
  }
}

export const rivuzeIdentityManifest = {
  name: 'RivuzeIdentity',
  pages: {
    VerificationInfoPage: { screen: loadWhenShown(() => import('./info/VerificationInfoPage')) },
  },
  debugPages: {
    MyTeamHelloWorld: { screen: loadWhenShown(() => import('./MyTeamHelloWorld')) },
  },
  setupWorkflows: { [WORKFLOW_NAME]: { createWorkflow } },
  store: {
    domainFieldName: 'rivuzeIdentityDomain',
    reducer: rivuzeIdentityReducer,
    actionCreators: rivuzeIdentityActionCreators,
    shouldHandleAction,
  },
  homePageUpdateListener: lazyListener(DOMAIN_NAME, () => import('./feed/home/listener')),
} satisfies DomainManifest;
