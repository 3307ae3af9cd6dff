import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { getManifests } from '#core/manifest';
import {
  PageFallbacksContext,
  useAppExperience,
  useNavigationContainerProps,
} from '#core/navigation';
import { UserProfileDataProvider } from '#identity/profile';
import { RivuzeToastContextProvider } from '#ui/toasts';
import { rivuzeColorsV2 } from '#ui/tokens';

import { pageFallbacks } from '../pages/pageFallbacks';
import { allManifests } from '../registry';
import { useFeedbackStart } from '../start/useFeedbackStart';
import { createRootScreens } from './createRootScreens';
import { Stack, stackOptions } from './Stack';

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: rivuzeColorsV2.primaryBackground },
};

function DomainProviders({ children }: PropsWithChildren) {
  return getManifests()
    .flatMap(({ contextProviders = [] }) => contextProviders)
    .reduceRight<ReactNode>((inner, Provider) => <Provider>{inner}</Provider>, children);
}

/**
 * The root navigator. It only has the screens of the present experience, so a change replaces the
 * whole tree.
 */
function RootNavigator() {
  const [screens] = useState(() => createRootScreens(allManifests));
  const experience = useAppExperience();
  useFeedbackStart();

  return (
    <NavigationContainer
      {...useNavigationContainerProps()}
      theme={theme}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator screenOptions={stackOptions}>{screens[experience]}</Stack.Navigator>
    </NavigationContainer>
  );
}

export function AppNavigationCore() {
  return (
    <SafeAreaProvider>
      <RivuzeToastContextProvider>
        <UserProfileDataProvider>
          <DomainProviders>
            <PageFallbacksContext value={pageFallbacks}>
              <RootNavigator />
            </PageFallbacksContext>
          </DomainProviders>
        </UserProfileDataProvider>
      </RivuzeToastContextProvider>
    </SafeAreaProvider>
  );
}
