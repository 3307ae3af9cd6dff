import { CommonActions, type NavigationState } from '@react-navigation/native';

import { TOP_LEVEL_NAVIGATOR } from '../experience/AppExperience';
import { whenBuilt } from '../trees/navigationStates';
import {
  dispatchAndAwaitDrawing,
  dispatchOn,
  findLegacyTree,
  getLegacyTree,
  stateOf,
  uncoverLegacyTree,
} from '../trees/trees';
import type { HomeTab } from './HomeTab';

/** The top-level route that the legacy tree shows. It may differ from the experience. */
export function topLevelRouteInFront() {
  const tree = findLegacyTree();
  const state = tree && stateOf(tree.container);
  return state?.routes[state.index];
}

/**
 * The tabs that can be opened. There are none outside the main experience, as nobody should get
 * past onboarding with a tab's name.
 */
function reachableTabs(): readonly HomeTab[] {
  return topLevelRouteInFront()?.name === TOP_LEVEL_NAVIGATOR ? getLegacyTree().tabs : [];
}

export function findTab(name: string | undefined): HomeTab | undefined {
  return reachableTabs().find((tab) => tab.name === name);
}

function routesToInnerPage({ innerPages = {} }: HomeTab, page: string) {
  return Object.hasOwn(innerPages, page) ? innerPages[page] : undefined;
}

export function tabHolds(tab: HomeTab, page: string): boolean {
  return Object.hasOwn(tab.pages, page) || routesToInnerPage(tab, page) !== undefined;
}

function isOwnPage(tab: HomeTab, page: string): boolean {
  return page === tab.firstPage || routesToInnerPage(tab, page) !== undefined;
}

/** Finds the tab for a name: its own, its first page's or an inner page's. */
export function leadsToTab(name: string): HomeTab | undefined {
  return findTab(name) ?? reachableTabs().find((tab) => isOwnPage(tab, name));
}

function tabBarState(): NavigationState | undefined {
  return whenBuilt(topLevelRouteInFront()?.state);
}

export function tabInFront(): HomeTab | undefined {
  const state = tabBarState();
  return findTab(state?.routes[state.index]?.name);
}

function stackOf(tab: HomeTab): NavigationState | undefined {
  const state = whenBuilt(tabBarState()?.routes.find(({ name }) => name === tab.name)?.state);
  return state?.type === 'stack' ? state : undefined;
}

/** Removes all pages but the first from the tab's stack, even if another tab is in front. */
export function cutToFirstPage(tab: HomeTab): void {
  const stack = stackOf(tab);
  if (!stack) return;

  const first = stack.routes.find(({ name }) => name === tab.firstPage) ?? { name: tab.firstPage };
  const reset = CommonActions.reset({ ...stack, index: 0, routes: [first] });
  dispatchOn(getLegacyTree().container, { ...reset, target: stack.key });
}

/** Puts the first page back into a tab whose back stack was cleared. */
export function restoreFirstPage(tab: HomeTab): void {
  if (stackOf(tab)?.routes[0]?.name !== tab.firstPage) cutToFirstPage(tab);
}

/**
 * Shows a tab, and optionally a page in it. This is one action with nested parameters, as a tab
 * builds its navigator only when it first opens.
 */
export function showInTab(tab: HomeTab, page?: string, params?: object): void {
  uncoverLegacyTree();
  restoreFirstPage(tab);

  const routesToPage = page === undefined ? [] : [...(routesToInnerPage(tab, page) ?? []), page];
  const nested = [tab.name, ...routesToPage].reduceRight<object | undefined>(
    (inner, screen) => ({
      screen,
      params: inner,
      // Without this, a stack that is built now would have nothing below the page.
      initial: false,
      pop: screen !== page || isOwnPage(tab, page),
    }),
    page === undefined ? undefined : params,
  );
  dispatchAndAwaitDrawing(CommonActions.navigate(TOP_LEVEL_NAVIGATOR, nested));
}
