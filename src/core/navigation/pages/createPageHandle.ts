import {
  CommonActions,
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
  /** The routes that contain the page's navigator, the innermost first. */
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

  /**
   * Sends an action to this page's own stack. Because of the target, it isn't passed on to the
   * stack around it.
   */
  function dispatchOnStack(action: NavigationAction, source = route.key): void {
    navigation.dispatch({ ...action, target: navigation.getState().key, source });
  }

  /** Closes pages, counted from this one. Pages above it stay, as other code has opened them. */
  const pop = (count: number) => dispatchOnStack(StackActions.pop(count));

  function replace(name: string, params?: object): void {
    if (stackHolds(name) && !leadsToTab(name)) {
      dispatchOnStack(StackActions.replace(name, params));
    } else if (navigation.isFocused()) {
      replaceByName(name, params);
    }
  }

  function goBack(): void {
    if (isInStack() && position() > 0) pop(1);
    else if (navigation.isFocused() && focus.isFocused()) back();
  }

  function popTo(name: string, params?: object): void {
    const upToHere = isInStack() ? navigation.getState().routes.slice(0, position() + 1) : [];
    const index = upToHere.findLastIndex((each) => each.name === name);
    if (index === -1) {
      replace(name, params);
      return;
    }
    pop(position() - index);
    dispatchOnStack(CommonActions.replaceParams(params ?? {}), upToHere[index]?.key);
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
    pop: (count = 1) => runWhenSettled(() => pop(count)),
    popToTop: () => runWhenSettled(() => pop(position())),
    popTo: (name, ...[params]) => runWhenSettled(() => popTo(name, params)),
  };
}
