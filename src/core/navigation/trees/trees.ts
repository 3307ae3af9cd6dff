// The application runs two trees of navigators. The root tree shows the present experience, and
// over it the floating menu and pages that no tab holds. The legacy tree fills the root's first
// screen: the top-level routes, and in the main one the tab bar with a stack for each tab.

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

/** The last registration wins. Answers the function that ends it. */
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

/** The container is ready, or has drawn a new state. */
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

/** Runs the call as soon as the legacy tree can take it. Throws if none is there or on its way. */
export function whenNavigable(call: () => void): void {
  if (!legacyTree && !isTreeExpected) throw new Error(initErrorMessage);
  runWhenSettled(call);
}

/** The `onUnhandledAction` of both containers. It is called before `dispatch` returns. */
export function noteUnhandledAction(action: NavigationAction): void {
  lastUnhandledAction = action;
}

/** Whether a navigator has handled the action. */
export function dispatchOn(container: Container, action: NavigationAction): boolean {
  container.dispatch(action);
  return lastUnhandledAction !== action;
}

/** For an action that may build navigators: later calls wait until those stand. */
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

/** What the page in front may not close: the legacy tree, and all up to work that lies beneath it. */
export function routesToKeep({ routes }: NavigationState): NavigationState['routes'] {
  return routes.slice(0, Math.max(routes.slice(0, -1).findLastIndex(holdsWork), 0) + 1);
}

function keepOverTabs(count: (state: NavigationState) => number): void {
  const state = stateOf(navigationRef);
  const surplus = state ? state.routes.length - count(state) : 0;
  if (surplus > 0) dispatchOn(navigationRef, { ...StackActions.pop(surplus), target: state?.key });
}

/** Closes the floating menu and the pages that lie over the tabs, or over work. */
export function uncoverLegacyTree(): void {
  keepOverTabs((state) => routesToKeep(state).length);
}

/** Work is open once: whoever asks for its page again is led back to it. Whether it was open. */
export function returnToWork(name: string): boolean {
  const isAsked = (route: { name: string }) => route.name === name && holdsWork(route);
  if (!stateOf(navigationRef)?.routes.some(isAsked)) return false;
  keepOverTabs(({ routes }) => routes.findLastIndex(isAsked) + 1);
  return true;
}

/** The tree that shows the page in front. */
export function containerInFront(): Container {
  return isLegacyTreeCovered() ? navigationRef : getLegacyTree().container;
}
