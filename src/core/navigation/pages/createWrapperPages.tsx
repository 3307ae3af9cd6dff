import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createElement, type ReactElement } from 'react';

import { rivuzeLifecycleManager } from '#core/lifecycle';
import type { PageTable } from '#core/manifest';

import { PageFrame } from './PageFrame';

// These two components are the same for every kind of navigator.
const { Group, Screen } = createNativeStackNavigator();

function getCreateWrapperPagesFunction(onMount?: () => void) {
  return (pages: PageTable): ReactElement => (
    <Group
      screenLayout={({ navigation, route, children }) => (
        <PageFrame navigation={navigation} route={route} onMount={onMount}>
          {children}
        </PageFrame>
      )}
    >
      {Object.entries(pages).map(([name, { screen, holdsWork, options }]) => {
        // The element is created only once, so that the page isn't redrawn with its navigator.
        const page = createElement(screen);
        return (
          <Screen
            key={name}
            name={name}
            // Otherwise iOS 26 takes every drag to the right for "back", also on a graph.
            options={{ gestureEnabled: !holdsWork, fullScreenGestureEnabled: false, ...options }}
          >
            {() => page}
          </Screen>
        );
      })}
    </Group>
  );
}

/**
 * Creates the screens of a navigator, each in its frame. Do this once, outside any component.
 * Several navigators may share them.
 *
 *     const screens = createWrapperPages(pages);
 *     const Workflow = () => <Stack.Navigator>{screens}</Stack.Navigator>;
 */
export const createWrapperPages = getCreateWrapperPagesFunction();

/**
 * Creates screens like `createWrapperPages`. The first one that mounts also starts the lifecycle's
 * main experience.
 */
export const createMainExperienceWrapperPages = getCreateWrapperPagesFunction(() => {
  if (rivuzeLifecycleManager.getCurrentState() !== 'mainExperience') {
    rivuzeLifecycleManager.notifyMainExperience();
  }
});
