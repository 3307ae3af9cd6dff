import type { LivePageName } from '#core/navigation';

import type { DisabledLiveRoutes } from './disabledLiveRoutes';

const PREFERRED: readonly LivePageName[] = [
  'LiveWorkoutLivePage',
  'LiveHeartRateLivePage',
  'VBMLiveSentiment',
];

/** Chooses the page to open first. There's none until every page has said whether it's disabled. */
export function chooseLivePage(
  names: readonly string[],
  disabled: DisabledLiveRoutes,
  defaultLivePage?: string,
): { isReady: boolean; page?: string } {
  if (names.some((name) => disabled[name] === undefined)) return { isReady: false };

  const candidates = [defaultLivePage, ...PREFERRED, ...names];
  return { isReady: true, page: candidates.find((name) => name && disabled[name] === false) };
}
