import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

import { whenBuilt } from '../trees/navigationStates';
import { dispatchAndAwaitDrawing, whenNavigable } from '../trees/trees';
import { findTab, restoreFirstPage } from './homeTabs';

const RESET_DOMAIN_TAB = 'Navigation/RESET_DOMAIN_TAB';

const RivuzeInternalNavigationAction = {
  ResetHomePageDomainTab: (): NavigationAction => ({ type: RESET_DOMAIN_TAB }),
};

/** Resets the domain tab to its first page, without changing the present tab. */
export function dangerouslyResetHomePageDomainTab(): void {
  whenNavigable(() =>
    dispatchAndAwaitDrawing(RivuzeInternalNavigationAction.ResetHomePageDomainTab()),
  );
}

function resetDomainTab<State extends NavigationState>(state: State): State {
  const tab = state.routes.find(({ name }) => name === 'Domain' || name === 'Feed');
  if (!tab) {
    const names = state.routes.map(({ name }) => name).join(',');
    throw new Error(`Can not find Domain/Feed in routes ${names}`);
  }

  const stack = whenBuilt(tab.state);
  if (!stack) return state;

  // If the back stack was cleared, the first entry isn't the tab's first page.
  const firstPage = findTab(tab.name)?.firstPage;
  const cut =
    firstPage === undefined || stack.routes[0]?.name === firstPage
      ? { ...stack, index: 0, routes: stack.routes.slice(0, 1) }
      : { routes: [{ name: firstPage }] };
  const routes = state.routes.map((route) => (route === tab ? { ...tab, state: cut } : route));
  return { ...state, routes };
}

function setGetStateForActionForHomeTabBarNavigator<
  State extends NavigationState,
  Action extends NavigationAction,
>(router: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction: (state, action, options) =>
      action.type === RESET_DOMAIN_TAB
        ? resetDomainTab(state)
        : router.getStateForAction(state, action, options),
  };
}

/**
 * The props that the service needs on the home tab bar: `<Tabs.Navigator {...homeTabBarProps}>`.
 */
export const homeTabBarProps = {
  UNSTABLE_router: setGetStateForActionForHomeTabBarNavigator,
  screenListeners: ({ route }: { route: { name: string } }) => ({
    tabPress() {
      const tab = findTab(route.name);
      if (tab) restoreFirstPage(tab);
    },
  }),
};
