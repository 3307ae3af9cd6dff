import { CommonActions, StackActions, type NavigationState } from '@react-navigation/native';

import { isAppExperience } from '../experience/AppExperience';
import type { NavigateOptions } from '../pages/PageParams';
import { navigatorsInFront } from '../trees/navigationStates';
import {
  containerInFront,
  dispatchOn,
  getLegacyTree,
  isLegacyTreeCovered,
  navigationRef,
  returnToWork,
  routesToKeep,
  stateOf,
  uncoverLegacyTree,
  type Container,
} from '../trees/trees';
import { cutToFirstPage, leadsToTab, showInTab, tabInFront } from './homeTabs';

interface Holder {
  container: Container;
  state: NavigationState;
}

/** Finds the innermost navigator in front that has the page. The visible tree is searched first. */
function findHolder(name: string): Holder | undefined {
  // Only `navigateTopLevel` may open these routes, whatever a link or a service names.
  if (isAppExperience(name)) return undefined;

  const legacy = getLegacyTree().container;
  const containers = isLegacyTreeCovered() ? [navigationRef, legacy] : [legacy, navigationRef];
  for (const container of containers) {
    const navigators = navigatorsInFront(stateOf(container));
    const state = navigators.findLast(({ routeNames }) => routeNames.includes(name));
    if (state) return { container, state };
  }
  return undefined;
}

export function canOpenPage(name: string): boolean {
  return leadsToTab(name) !== undefined || findHolder(name) !== undefined;
}

function clearingAction({ state }: Holder, name: string, params: object | undefined) {
  const kept = state.key === stateOf(navigationRef)?.key ? routesToKeep(state) : [];
  const routes = [...kept, { name, params }];
  return CommonActions.reset({ ...state, index: routes.length - 1, routes });
}

/** Opens a page. Returns whether any navigator has it. */
export function openPage(name: string, params?: object, options: NavigateOptions = {}): boolean {
  const tab = leadsToTab(name);
  if (tab) {
    const tabsToClear = options.shouldClearBackstack ? [tabInFront() ?? tab, tab] : [];
    tabsToClear.forEach(cutToFirstPage);
    showInTab(tab, name === tab.name ? undefined : name, params);
    return true;
  }

  const holder = findHolder(name);
  if (!holder) return false;

  const { container, state } = holder;
  const isOnRoot = state.key === stateOf(navigationRef)?.key;
  if (isOnRoot && !options.shouldClearBackstack && returnToWork(name)) return true;

  if (container !== navigationRef) uncoverLegacyTree();
  const action =
    options.shouldClearBackstack && state.type === 'stack'
      ? clearingAction(holder, name, params)
      : CommonActions.navigate(name, params);
  return dispatchOn(container, { ...action, target: state.key });
}

/**
 * Replaces the page in front. Returns whether any navigator has the new page, and otherwise does
 * nothing. With `returns`, a page of that name further down the stack is shown again instead of a
 * second one.
 */
export function replacePage(name: string, params?: object, { returns = false } = {}): boolean {
  if (!canOpenPage(name)) return false;

  const container = containerInFront();
  const holder = leadsToTab(name) ? undefined : findHolder(name);
  if (holder?.container === container && holder.state.type === 'stack') {
    const action = returns ? StackActions.popTo(name, params) : StackActions.replace(name, params);
    return dispatchOn(container, { ...action, target: holder.state.key });
  }

  // The new page belongs to another navigator, so the old one has to be closed first.
  dispatchOn(container, StackActions.pop());
  return openPage(name, params);
}
