import type { PageTable } from '#core/manifest';
import { withoutQuery } from '#platform/utilities';

import type { AppExperience } from '../experience/AppExperience';
import { resetLegacyTreeTo } from '../experience/navigateTopLevel';
import type { HomeTab } from '../service/HomeTab';
import { findTab, tabHolds, topLevelRouteInFront } from '../service/homeTabs';
import { canOpenPage } from '../service/openPage';
import { findLegacyTree, getLegacyTree, initErrorMessage } from '../trees/trees';
import { getCustomLinkPrefix, parseCustomLink, type CustomLink } from './customLinks';
import { linkLog, MethodName, recordSuccess } from './linkMetrics';
import { navigateToScreen } from './navigateToScreen';

/**
 * Where a link comes from. Anybody can write a link from outside, so it may only open marked pages,
 * but the application's own notices may open all.
 */
export type LinkSource = 'outside' | 'notice';

/**
 * Parameters that a link must not have, as a navigator would open any of its pages for them, marked
 * or not.
 */
const NAVIGATOR_PARAMS = ['screen', 'state'];

function recordStep(step: string | undefined, hasSucceeded: boolean): void {
  recordSuccess(MethodName.CustomUriDeepLinkFunction, hasSucceeded, step);
}

function isDeepLinkEnabled(tab: HomeTab, page: string): boolean {
  const tables: PageTable[] = [tab.pages, getLegacyTree().pages];
  return tables.some((pages) => pages[page]?.deepLinkEnabled === true);
}

/**
 * Finds what a link does. Undefined if it's not allowed. The action returns whether it was handled.
 */
function findAction(
  link: CustomLink | undefined,
  topLevelRoute: AppExperience,
  source: LinkSource,
): (() => boolean) | undefined {
  if (!link) return undefined;
  if (link.section === 'oobe') return () => resetLegacyTreeTo('TopLevelOobe');

  const { page, params } = link;
  const tab = findTab(link.tab);
  if (!tab) return undefined;

  if (page !== undefined) {
    const isPublic = isDeepLinkEnabled(tab, page) && !NAVIGATOR_PARAMS.some((key) => key in params);
    if (source === 'outside' && !isPublic) return undefined;
    if (!tabHolds(tab, page) && !canOpenPage(page)) return undefined;
  }

  return () => {
    if (topLevelRouteInFront()?.name !== topLevelRoute) return false;
    navigateToScreen(page === undefined ? [tab.name] : [tab.name, page], params);
    return true;
  };
}

function openCustomLink(uri: string, topLevelRoute: AppExperience, source: LinkSource): void {
  const isInitialized = findLegacyTree() !== undefined;
  recordStep('initHasBeenDone', isInitialized);
  if (!isInitialized) throw new Error(initErrorMessage);

  const hasPrefix = uri.startsWith(getCustomLinkPrefix());
  recordStep('RecogonizedCustomUriPrefix', hasPrefix);
  if (!hasPrefix) {
    const message = `Unhandled uri with unrecognized prefix: ${withoutQuery(uri)}`;
    linkLog.error(message);
    throw new Error(message);
  }

  const action = findAction(parseCustomLink(uri), topLevelRoute, source);
  if (!action) {
    linkLog.error(`Fail to get a navigation action for uri: ${withoutQuery(uri)}`);
    recordStep('GetCustomUriAction', false);
    throw new Error(`Unable to handle the url: ${withoutQuery(uri)}`);
  }

  const isHandled = action();
  recordStep('HandleCustomUri', isHandled);
  if (!isHandled) throw new Error(`Unable to handle the url: ${withoutQuery(uri)}`);
  recordStep('GetCustomUriAction', true);
}

/** Opens a link with the application's own scheme. It throws if that fails. */
export function handleDeepLinkingURI(
  uri: string,
  topLevelRoute: AppExperience,
  source: LinkSource = 'outside',
): void {
  try {
    openCustomLink(uri, topLevelRoute, source);
    recordStep(undefined, true);
  } catch (error) {
    recordStep(undefined, false);
    throw error;
  }
}
