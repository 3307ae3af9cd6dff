import {
  StackActions,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';

import { leadsToTab } from '../service/homeTabs';
import { back, navigate, replaceByName } from '../service/navigate';
import { runWhenSettled } from '../trees/heldCalls';
import type { PageFocus } from './createPageFocus';
import type { PageHandle } from './PageHandle';

export type PageNavigation = Pick<
  NavigationProp<ParamListBase>,
  'dispatch' | 'getParent' | 'getState' | 'isFocused'
>;

export interface RouteIdentity {
  key?: string;
  name: string;
}

interface PagePlace {
  navigation: PageNavigation;
  route: RouteIdentity;
  /** The routes that hold the page's navigator, the innermost first. */
  routesAround: readonly RouteIdentity[];
  focus: PageFocus;
}

export function createPageHandle({
  navigation,
  route,
  routesAround,
  focus,
}: PagePlace): PageHandle {
  const position = () => navigation.getState().routes.findIndex(({ key }) => key === route.key);
  const isInStack = () => navigation.getState().type === 'stack';
  const stackHolds = (name: string) =>
    isInStack() && navigation.getState().routeNames.includes(name);

  /** With a target, what this stack can't do isn't passed on to the stack around it. */
  function dispatchOnStack(action: NavigationAction, source?: string): void {
    navigation.dispatch({ ...action, target: navigation.getState().key, source });
  }

  function replace(name: string, params?: object): void {
    if (stackHolds(name) && !leadsToTab(name)) {
      dispatchOnStack(StackActions.replace(name, params), route.key);
    } else if (navigation.isFocused()) {
      replaceByName(name, params);
    }
  }

  function goBack(): void {
    if (isInStack() && position() > 0) dispatchOnStack(StackActions.pop(), route.key);
    else if (navigation.isFocused() && focus.isFocused()) back();
  }

  function popTo(name: string, params?: object): void {
    if (stackHolds(name)) dispatchOnStack(StackActions.popTo(name, params));
    else replace(name, params);
  }

  function canGoBack(stopRouteName?: string): boolean {
    let level: PageNavigation | undefined = navigation;
    for (const { key, name } of [route, ...routesAround]) {
      if (!level || name === stopRouteName) return false;
      const { type, routes } = level.getState();
      if (type === 'stack' && routes[0]?.key !== key) return true;
      level = level.getParent();
    }
    return false;
  }

  return {
    routeName: route.name,
    isFocused: focus.isFocused,
    addListener: focus.addListener,
    canGoBack,
    navigate,
    replace: (name, ...[params]) => runWhenSettled(() => replace(name, params)),
    goBack: () => runWhenSettled(goBack),
    pop: (count = 1) => runWhenSettled(() => dispatchOnStack(StackActions.pop(count))),
    popToTop: () => runWhenSettled(() => dispatchOnStack(StackActions.popToTop())),
    popTo: (name, ...[params]) => runWhenSettled(() => popTo(name, params)),
  };
}
