import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { PageTable } from '#core/manifest';
import {
  createWrapperPages,
  LegacyNavigationContainer,
  useNavigationContainerProps,
  usePageHandle,
} from '#core/navigation';

export interface PageStackProps {
  pages: PageTable;
  /** The page that is shown at first. */
  firstPage: string;
  params?: object;
  /** Pages beneath the first one, the lowest first, so that it has somewhere to go back to. */
  beneath?: readonly string[];
  /** Pages and tabs of other domains that may be opened. Each shows only its name. */
  otherPages?: readonly string[];
  onChange?: (state: NavigationState) => void;
}

const Stack = createNativeStackNavigator();
const WITHOUT_HEADER = { headerShown: false };

function OtherPage() {
  return <Text role="heading">{usePageHandle().routeName}</Text>;
}

function createRootScreen(props: PageStackProps) {
  const { pages, firstPage, params, beneath = [], otherPages = [], onChange } = props;
  if (!Object.hasOwn(pages, firstPage)) throw new Error(`The table has no page "${firstPage}".`);

  const standIns = [...beneath, ...otherPages].map(
    (name) => [name, { screen: OtherPage }] as const,
  );
  const screens = createWrapperPages({ ...Object.fromEntries(standIns), ...pages });
  const routes = [...beneath.map((name) => ({ name })), { name: firstPage, params }];

  function Pages() {
    return (
      <LegacyNavigationContainer initialState={{ routes }}>
        <Stack.Navigator
          screenOptions={WITHOUT_HEADER}
          screenListeners={{ state: ({ data }) => onChange?.(data.state) }}
        >
          {screens}
        </Stack.Navigator>
      </LegacyNavigationContainer>
    );
  }

  return createWrapperPages({ PageStack: { screen: Pages } });
}

/**
 * Shows pages in a real stack, as in the application: they have their handle, parameters and focus,
 * and the navigation service and the phone's back button work. The stack fills the view around it,
 * and reads its props once. If a screen has several, the service moves the last.
 */
export function PageStack(props: PageStackProps) {
  const [rootScreen] = useState(() => createRootScreen(props));

  return (
    <SafeAreaProvider>
      <NavigationContainer {...useNavigationContainerProps()} documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={WITHOUT_HEADER}>{rootScreen}</Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  );
}
