import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  NavigationIndependentTree,
  useTheme,
  type InitialState,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef, useState, type PropsWithChildren } from 'react';

import type { PageTable } from '#core/manifest';

import { useExperienceEntryCount } from '../experience/experienceMachine';
import { coreDeepLinkMap } from '../links/coreDeepLinkMap';
import { mergeDeepLinkMaps, type DeepLinkMap } from '../links/DeepLinkMap';
import type { HomeTab } from '../service/HomeTab';
import { onV2NavigationStateChange, trackPageInFront } from './routeReports';
import { noteLegacyTreeDrawn, noteUnhandledAction, setV2Navigator } from './trees';

/** The properties are only read when the tree mounts. */
type LegacyNavigationContainerProps = PropsWithChildren<{
  /** The tabs that are drawn. */
  tabs?: readonly HomeTab[];
  /** The pages that the root stack can show over the tabs. Their `deepLinkEnabled` is needed. */
  pages?: PageTable;
  /** The `deepLinkMap` of each manifest that has one. */
  deepLinkMaps?: readonly DeepLinkMap[];
  initialState?: InitialState;
}>;

/**
 * Contains the legacy tree and registers it with the service. Its child is the stack of the
 * top-level routes. Put it into a root screen made by `createWrapperPages`, whose frame tells the
 * pages in here when something covers them.
 */
export function LegacyNavigationContainer(props: LegacyNavigationContainerProps) {
  // The key creates a new tree at each entry, even into the experience that was showing a moment
  // ago.
  return <LegacyTree key={useExperienceEntryCount()} {...props} />;
}

function LegacyTree(props: LegacyNavigationContainerProps) {
  const { tabs = [], pages = {}, deepLinkMaps = [], initialState, children } = props;
  const [container] = useState(() => createNavigationContainerRef<ParamListBase>());
  const lastState = useRef<NavigationState>(undefined);
  const drawnState = useRef<unknown>(undefined);

  const register = useEffectEvent(() => {
    const deepLinkMap = mergeDeepLinkMaps(coreDeepLinkMap, ...deepLinkMaps);
    return setV2Navigator({ container, tabs, pages, deepLinkMap });
  });
  useLayoutEffect(() => register(), []);
  useLayoutEffect(
    () => container.addListener('state', ({ data }) => void (drawnState.current = data.state)),
    [container],
  );

  function onReady() {
    lastState.current = container.getRootState();
    trackPageInFront();
    noteLegacyTreeDrawn(container);
  }

  function onStateChange(state: NavigationState | undefined) {
    onV2NavigationStateChange(lastState.current, state);
    lastState.current = state;
    // If the state has changed again since that drawing, another one follows. Before it, a navigator
    // would undo the next call.
    if (drawnState.current === container.getState()) noteLegacyTreeDrawn(container);
  }

  // This isn't a second `NavigationContainer`, as that would handle the back button separately.
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer
        ref={container}
        theme={useTheme()}
        initialState={initialState}
        onReady={onReady}
        onStateChange={onStateChange}
        onUnhandledAction={noteUnhandledAction}
      >
        {children}
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}
