// The application has two trees of navigators. The root tree shows the present experience, and over
// it the floating menu and pages that no tab has. The legacy tree is in the root's first screen. It
// has the top-level routes, and in the main one the tab bar with a stack for each tab.

import {
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';

import type { PageTable } from '#core/manifest';

import type { DeepLinkMap } from '../links/DeepLinkMap';
import type { HomeTab } from '../service/HomeTab';
import { dropHeldCalls, holdCalls, releaseCalls, runWhenSettled } from './heldCalls';

export type Container = NavigationContainerRef<ParamListBase>;

export interface LegacyTree {
  container: Container;
  tabs: readonly HomeTab[];
  pages: PageTable;
  deepLinkMap: DeepLinkMap;
}

export const initErrorMessage = "The navigation library hasn't been initialized yet";

const NEW_TREE = 'A new legacy tree is on its way';
const NEW_NAVIGATORS = 'The legacy tree has to draw its new state';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

let legacyTree: LegacyTree | undefined;
let isTreeExpected = false;
let lastUnhandledAction: NavigationAction | undefined;

/** Registers the legacy tree, which replaces an earlier one. Returns a function that removes it. */
export function setV2Navigator(tree: LegacyTree): () => void {
  legacyTree = tree;
  isTreeExpected = false;
  holdCalls(NEW_TREE);
  return () => {
    if (legacyTree === tree) forgetLegacyTree({ expectsAnother: false });
  };
}

export function forgetLegacyTree({ expectsAnother }: { expectsAnother: boolean }): void {
  legacyTree = undefined;
  isTreeExpected = expectsAnother;
  dropHeldCalls();
  if (expectsAnother) holdCalls(NEW_TREE);
}

/** Called when the legacy tree's container is ready, or has drawn a new state. */
export function noteLegacyTreeDrawn(container: Container): void {
  if (legacyTree?.container !== container) return;
  releaseCalls(NEW_NAVIGATORS);
  releaseCalls(NEW_TREE);
}

export function findLegacyTree(): LegacyTree | undefined {
  return legacyTree;
}

export function getLegacyTree(): LegacyTree {
  if (!legacyTree) throw new Error(initErrorMessage);
  return legacyTree;
}

/**
 * Runs the call as soon as the legacy tree can handle it. Throws if there is no tree, and none is
 * expected.
 */
export function whenNavigable(call: () => void): void {
  if (!legacyTree && !isTreeExpected) throw new Error(initErrorMessage);
  runWhenSettled(call);
}

/** The `onUnhandledAction` of both containers. It's called before `dispatch` returns. */
export function noteUnhandledAction(action: NavigationAction): void {
  lastUnhandledAction = action;
}

/** Dispatches an action. Returns whether a navigator has handled it. */
export function dispatchOn(container: Container, action: NavigationAction): boolean {
  container.dispatch(action);
  return lastUnhandledAction !== action;
}

/** Dispatches an action that may build navigators. Later calls wait until those are drawn. */
export function dispatchAndAwaitDrawing(action: NavigationAction): boolean {
  const { container } = getLegacyTree();
  const before = container.getState();
  const isHandled = dispatchOn(container, action);
  if (container.getState() !== before) holdCalls(NEW_NAVIGATORS);
  return isHandled;
}

export function stateOf(container: Container): NavigationState | undefined {
  return container.isReady() ? container.getRootState() : undefined;
}

export function isLegacyTreeCovered(): boolean {
  return (stateOf(navigationRef)?.index ?? 0) > 0;
}

const holdsWork = ({ name }: { name: string }) => legacyTree?.pages[name]?.holdsWork === true;

export function isWorkOpen(): boolean {
  return stateOf(navigationRef)?.routes.some(holdsWork) ?? false;
}

/**
 * The routes that the page in front may not close: the legacy tree, and everything up to a page
 * below that holds work.
 */
export function routesToKeep({ routes }: NavigationState): NavigationState['routes'] {
  return routes.slice(0, Math.max(routes.slice(0, -1).findLastIndex(holdsWork), 0) + 1);
}

function keepOverTabs(count: (state: NavigationState) => number): void {
  const state = stateOf(navigationRef);
  const surplus = state ? state.routes.length - count(state) : 0;
  if (surplus > 0) dispatchOn(navigationRef, { ...StackActions.pop(surplus), target: state?.key });
}

/** Closes the floating menu and the pages over the tabs, or those over a page that holds work. */
export function uncoverLegacyTree(): void {
  keepOverTabs((state) => routesToKeep(state).length);
}

/**
 * Returns to an open page that holds work, as it must not open twice. Returns whether it was open.
 */
export function returnToWork(name: string): boolean {
  const isAsked = (route: { name: string }) => route.name === name && holdsWork(route);
  if (!stateOf(navigationRef)?.routes.some(isAsked)) return false;
  keepOverTabs(({ routes }) => routes.findLastIndex(isAsked) + 1);
  return true;
}

/** The container of the tree that shows the page in front. */
export function containerInFront(): Container {
  return isLegacyTreeCovered() ? navigationRef : getLegacyTree().container;
}
