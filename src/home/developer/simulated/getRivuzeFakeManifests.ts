/*
 * Turns a named scenario into the manifests that a home page manager takes. The scenario gives one
 * script per domain, `createProvider` makes a listener from each, and the listener also lends its
 * name to the manifest. The hub listener is the same object in all of them.
 */
import type { DomainManifest } from '#core/manifest';

import { createProvider } from './createProvider';
import { dummyDomainHubUpdateListener } from './dummyDomainHubUpdateListener';
import { scenarios, type FeedScenario, type Stage } from './scenarios';

/**
 * Applies when the caller gives no delay; of the scenarios, only `DomainDelayedRegister` reads it.
 */
export const DEFAULT_REGISTER_DELAY_MS = 4000;

/**
 * The scenario's domains. They are made anew each time, so that every showing plays from its
 * beginning.
 */
export function getRivuzeFakeManifests(
  scenario: FeedScenario,
  {
    requestFeedReload,
    registerDelayMs = DEFAULT_REGISTER_DELAY_MS,
  }: Pick<Stage, 'requestFeedReload'> & Partial<Stage>,
): DomainManifest[] {
  const scripts = scenarios[scenario].getScripts({ requestFeedReload, registerDelayMs });

  return scripts.map(createProvider).map((listener) => ({
    name: listener.name,
    pages: {},
    debugPages: {},
    homePageUpdateListener: listener,
    domainHubUpdateListener: dummyDomainHubUpdateListener,
  }));
}
