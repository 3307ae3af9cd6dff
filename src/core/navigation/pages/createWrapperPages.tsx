import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createElement, type ReactElement } from 'react';

import { rivuzeLifecycleManager } from '#core/lifecycle';
import type { PageTable } from '#core/manifest';

import { PageFrame } from './PageFrame';

// These two are the same for every kind of navigator.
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
        // One element for good: a page is drawn again for its own reasons, not its navigator's.
        const page = createElement(screen);
        return (
          <Screen key={name} name={name} options={{ gestureEnabled: !holdsWork, ...options }}>
            {() => page}
          </Screen>
        );
      })}
    </Group>
  );
}

/**
 * The screens of a navigator, each in its frame. Make them once, outside any component; several
 * navigators may share them.
 *
 *     const screens = createWrapperPages(pages);
 *     const Workflow = () => <Stack.Navigator>{screens}</Stack.Navigator>;
 */
export const createWrapperPages = getCreateWrapperPagesFunction();

/** The same, but the first of these pages to mount tells the lifecycle of the main experience. */
export const createMainExperienceWrapperPages = getCreateWrapperPagesFunction(() => {
  if (rivuzeLifecycleManager.getCurrentState() !== 'mainExperience') {
    rivuzeLifecycleManager.notifyMainExperience();
  }
});
