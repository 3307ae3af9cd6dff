// A small application with the structure of the real one.

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import { useEffect, type ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { onTestFinished } from 'vitest';

import {
  initializeLifecycleManager,
  rivuzeLifecycleManager,
  startAppLifecycle,
} from '#core/lifecycle';
import type { DomainManifest, PageTable } from '#core/manifest';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';

import {
  createMainExperienceWrapperPages,
  createWrapperPages,
  followLinks,
  homeTabBarProps,
  installRoutingAnswers,
  LegacyNavigationContainer,
  navigateTopLevel,
  resetAppExperienceStateMachine,
  useAppExperience,
  useIncomingLinks,
  useIsPageFocused,
  useLoggedOutUserListener,
  useNavigationContainerProps,
  usePageHandle,
  usePageParams,
  type AppExperience,
  type HomeTab,
  type PageHandle,
} from '.';
import type { RoutingAnswers } from './experience/routingAnswers';
import type { DeepLinkMap } from './links/DeepLinkMap';
import { navigatorsInFront } from './trees/navigationStates';
import { containerInFront, stateOf } from './trees/trees';

/**
 * A page handle that accepts any name. The pages here aren't declared, as that would change the
 * types of the whole program.
 */
interface LooseHandle extends Omit<PageHandle, 'replace' | 'popTo'> {
  replace(name: string, params?: object): void;
  popTo(name: string, params?: object): void;
}

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const WITHOUT_HEADER = { headerShown: false };

const mountedPages = new Map<LooseHandle, { params: object; isFocused: boolean }>();

function Page() {
  const handle = usePageHandle();
  const params = usePageParams();
  const isFocused = useIsPageFocused();

  useEffect(() => {
    mountedPages.set(handle, { params, isFocused });
    return () => void mountedPages.delete(handle);
  }, [handle, params, isFocused]);
  return null;
}

/** The name of the only page that is focused. */
export function pageInFront() {
  const [front, ...others] = [...mountedPages].filter(([, { isFocused }]) => isFocused);
  if (!front || others.length > 0) throw new Error('Not exactly one page has the focus.');
  const [handle, { params }] = front;
  return { name: handle.routeName, params, handle };
}

/** The routes to the page in front, with everything in their stacks: "Hub: A, B". */
export function whereAmI(): string {
  return navigatorsInFront(stateOf(containerInFront()))
    .map(({ type, routes, index }) => (type === 'stack' ? routes : routes.slice(index, index + 1)))
    .map((routes) => routes.map(({ name }) => name).join(', '))
    .join(': ')
    .replace('TopLevelHomeTabBarFeed: ', '');
}

function plainPages(...names: string[]): PageTable {
  return Object.fromEntries(names.map((name) => [name, { screen: Page }]));
}

export function stackOf(pages: PageTable, wrap = createWrapperPages): ComponentType {
  const screens = wrap(pages);
  return () => <Stack.Navigator screenOptions={WITHOUT_HEADER}>{screens}</Stack.Navigator>;
}

function tabsOf(pages: PageTable, props = {}): ComponentType {
  const screens = createWrapperPages(pages);
  return () => (
    <Tabs.Navigator screenOptions={WITHOUT_HEADER} {...props}>
      {screens}
    </Tabs.Navigator>
  );
}

const sharedPages: PageTable = {
  ...plainPages('A', 'B', 'C', 'SleepLandingPage', 'MyLabsExperimentDetailPage'),
  Public: { screen: Page, deepLinkEnabled: true },
  VbmOobe: { screen: stackOf(plainPages('Step1', 'Step2', 'Step3')), deepLinkEnabled: true },
};

const livePages = plainPages('LiveWorkoutLivePage', 'VBMLiveSentiment');

function createTabs(pages: PageTable): HomeTab[] {
  const tab = (name: HomeTab['name'], firstPage: string, own: PageTable = {}) => ({
    name,
    firstPage,
    pages: { ...plainPages(firstPage), ...own, ...pages },
  });
  return [
    tab('Feed', 'FeedPageRoute'),
    tab('Hub', 'HubPageRoute'),
    tab('Lab', 'MyLabsBrowsePageWrapper'),
    {
      ...tab('Live', 'LiveModeTab', { LiveModeTab: { screen: tabsOf(livePages) } }),
      innerPages: { LiveWorkoutLivePage: ['LiveModeTab'], VBMLiveSentiment: ['LiveModeTab'] },
    },
    tab('Settings', 'SettingsPage', plainPages('OnlyInSettings')),
  ];
}

interface Options {
  experience?: AppExperience;
  /** Additional pages for every tab. */
  pages?: PageTable;
  answers?: Partial<RoutingAnswers>;
  manifests?: DomainManifest[];
  deepLinkMaps?: DeepLinkMap[];
}

function createRoot({ pages, deepLinkMaps }: Options): ComponentType {
  const tabs = createTabs({ ...sharedPages, ...pages });
  const stacks = tabs.map(
    (tab) => [tab.name, { screen: stackOf(tab.pages, createMainExperienceWrapperPages) }] as const,
  );
  const topLevelScreens = createWrapperPages({
    ...plainPages('TopLevelLaunchPage', 'TopLevelOobe', 'TopLevelLoggedOut', 'TopLevelLoggingOut'),
    TopLevelHomeTabBarFeed: { screen: tabsOf(Object.fromEntries(stacks), homeTabBarProps) },
  });
  const rootPages: PageTable = {
    ...sharedPages,
    ...plainPages('DebugPage', 'OtherDebugPage'),
    Work: { screen: Page, holdsWork: true },
    FloatingActionModal: { screen: Page, options: { presentation: 'transparentModal' } },
  };

  function Legacy() {
    const experience = useAppExperience();
    return (
      <LegacyNavigationContainer tabs={tabs} pages={rootPages} deepLinkMaps={deepLinkMaps}>
        <Stack.Navigator initialRouteName={experience} screenOptions={WITHOUT_HEADER}>
          {topLevelScreens}
        </Stack.Navigator>
      </LegacyNavigationContainer>
    );
  }

  return function Root() {
    useLoggedOutUserListener();
    useIncomingLinks();
    const experience = useAppExperience();
    const screens = createWrapperPages({
      [experience]: { screen: experience === 'TopLevelSplashscreen' ? Page : Legacy },
      ...(experience === 'TopLevelHomeTabBarFeed' && rootPages),
    });

    return (
      <NavigationContainer {...useNavigationContainerProps()}>
        <SafeAreaProvider>
          <Stack.Navigator screenOptions={WITHOUT_HEADER}>{screens}</Stack.Navigator>
        </SafeAreaProvider>
      </NavigationContainer>
    );
  };
}

/** Starts on the splash page, and then enters the experience. */
export function startSmallApplication(options: Options = {}): void {
  const { experience = 'TopLevelHomeTabBarFeed', answers, manifests = [] } = options;
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeLifecycleManager(manifests);
  rivuzeLifecycleManager.resetStateMachine();
  startAppLifecycle();
  resetAppExperienceStateMachine();
  installRoutingAnswers({
    hasUserCompletedOobe: async () => true,
    shouldNavigateToLoggedOutPage: async () => false,
    startFullOnboarding: () => navigateTopLevel('TopLevelOobe'),
    ...answers,
  });

  onTestFinished(followLinks());

  const Root = createRoot(options);
  // After a `launch`, this is another copy of the library than the one that the set-up cleans.
  onTestFinished(cleanup);
  render(<Root />);
  if (experience !== 'TopLevelSplashscreen') act(() => navigateTopLevel(experience));
}

/** Takes steps one by one, and draws after each. */
export function take(...steps: (() => void)[]): void {
  for (const step of steps) act(step);
}

/** Combines steps into one, without drawing in between. */
export function inOneTurn(...steps: (() => void)[]): () => void {
  return () => steps.forEach((step) => step());
}
