import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { getRouteInfo } from '#platform/analytics';
import { simulatedPhone } from '#simulator/phone';

import {
  back,
  createNavigationAPIs,
  dangerouslyResetHomePageDomainTab,
  liveNavigate,
  navigate,
  navigateByName,
  navigateTopLevel,
} from '..';
import {
  inOneTurn,
  pageInFront,
  startSmallApplication,
  take,
  whereAmI,
} from '../navigation.fixtures';
import { popTo, replaceByName } from './navigate';

const open = (name: string, params?: object) => () => navigateByName(name, params);
const clearTo = (name: string) => () => navigateByName(name, {}, { shouldClearBackstack: true });
const replaceBy = (name: string) => () => replaceByName(name);
// @ts-expect-error -- Nobody has declared these pages.
const returnTo = (name: string) => () => popTo(name);
const pressTab = (name: string) => () =>
  void fireEvent.click(screen.getByText(name, { ignore: '[aria-hidden] *, [role=heading]' }));
const pressBack = () => simulatedPhone.systemBack.press();
const OVER_THE_TABS = 'TopLevelHomeTabBarFeed';

test.each([open('A'), back, replaceBy('A'), dangerouslyResetHomePageDomainTab])(
  'throws while there is no legacy tree (%#)',
  (call) => {
    startSmallApplication({ experience: 'TopLevelSplashscreen' });

    expect(call).toThrow("The navigation library hasn't been initialized yet");
  },
);

test.each(['Feed', 'SettingsPage', 'TopLevelHomeTabBarFeed'])(
  '%s is no way past onboarding',
  (name) => {
    startSmallApplication({ experience: 'TopLevelOobe' });
    take(open(name));

    expect(whereAmI()).toBe('TopLevelOobe');
  },
);

describe('in the main experience', () => {
  beforeEach(() => startSmallApplication());

  const journeys: [title: string, steps: (() => void)[], end: string][] = [
    ['a page lies on the tab in front', [open('Hub'), open('A')], 'Hub: HubPageRoute, A'],
    ['a double press opens one page', [open('A'), open('A')], 'Feed: FeedPageRoute, A'],
    ['back leaves a page', [open('A'), open('B'), back], 'Feed: FeedPageRoute, A'],
    ['back leads from a first page to the first tab', [open('Lab'), back], 'Feed: FeedPageRoute'],
    ['a tab keeps its stack', [open('A'), open('Lab'), open('Feed')], 'Feed: FeedPageRoute, A'],
    [
      'a first page brings its tab back to it',
      [open('Hub'), open('A'), open('Feed'), open('HubPageRoute')],
      'Hub: HubPageRoute',
    ],
    ['a page that the tab lacks', [open('DebugPage')], `${OVER_THE_TABS}, DebugPage`],
    ['the next lies over it', [open('DebugPage'), open('A')], `${OVER_THE_TABS}, DebugPage, A`],
    ['a tab closes what covers it', [open('DebugPage'), open('Hub')], 'Hub: HubPageRoute'],
    [
      'so does a page that only the tab has',
      [open('Settings'), open('DebugPage'), open('OnlyInSettings')],
      'Settings: SettingsPage, OnlyInSettings',
    ],
    [
      'the floating menu goes back, then opens its page',
      [open('FloatingActionModal'), back, open('A')],
      'Feed: FeedPageRoute, A',
    ],
    ['replace', [open('A'), replaceBy('B')], 'Feed: FeedPageRoute, B'],
    ['replace by a missing page', [open('A'), replaceBy('Nowhere')], 'Feed: FeedPageRoute, A'],
    ['replace from elsewhere', [open('A'), replaceBy('DebugPage'), back], 'Feed: FeedPageRoute'],
    [
      'replace over the tabs',
      [open('DebugPage'), replaceBy('OtherDebugPage')],
      `${OVER_THE_TABS}, OtherDebugPage`,
    ],
    ['return', [open('A'), open('B'), open('C'), returnTo('A')], 'Feed: FeedPageRoute, A'],
    ['return to no page below', [open('A'), open('B'), returnTo('C')], 'Feed: FeedPageRoute, A, C'],
    ['clearing', [open('A'), clearTo('B')], 'Feed: B'],
    ['clearing keeps the tabs', [open('DebugPage'), clearTo('B')], `${OVER_THE_TABS}, B`],
    [
      'clearing to a first page',
      [open('Settings'), clearTo('A'), clearTo('SettingsPage')],
      'Settings: SettingsPage',
    ],
    [
      'clearing to another tab leaves nothing to go back to',
      [clearTo('A'), clearTo('SettingsPage'), back],
      'Feed: FeedPageRoute',
    ],
    [
      'the domain tab is reset',
      [open('A'), dangerouslyResetHomePageDomainTab],
      'Feed: FeedPageRoute',
    ],
    [
      'also when it was cleared',
      [clearTo('A'), dangerouslyResetHomePageDomainTab],
      'Feed: FeedPageRoute',
    ],
    [
      'and no other tab is',
      [open('Hub'), open('B'), dangerouslyResetHomePageDomainTab],
      'Hub: HubPageRoute, B',
    ],
    [
      'a tab, a page and another',
      [open('MyLabsBrowsePageWrapper'), open('A'), open('B'), back],
      'Lab: MyLabsBrowsePageWrapper, A',
    ],
  ];

  test.each(journeys)('%s', (_title, steps, end) => {
    take(...steps);

    expect(whereAmI()).toBe(end);
  });

  test.each(journeys)('in one turn: %s', (_title, steps, end) => {
    take(inOneTurn(...steps));

    expect(whereAmI()).toBe(end);
  });

  test('the domain tab is reset from another tab', () => {
    take(open('A'), open('Hub'), dangerouslyResetHomePageDomainTab, open('Feed'));

    expect(whereAmI()).toBe('Feed: FeedPageRoute');
  });

  test('the button of a cleared tab brings its first page back', () => {
    take(clearTo('A'), pressTab('Hub'), pressTab('Feed'));

    expect(whereAmI()).toBe('Feed: FeedPageRoute');
  });

  test.each(['A', 'DebugPage', 'MyLabsBrowsePageWrapper', 'VBMLiveSentiment'])(
    '%s gets its parameters, and new ones when it is opened again',
    (name) => {
      take(open(name, { day: 1 }));
      const { handle } = pageInFront();
      expect(pageInFront()).toEqual({ name, params: { day: 1 }, handle });

      take(open(name, { week: 2 }));
      expect(pageInFront().params).toEqual({ week: 2 });
      expect(pageInFront().handle).toBe(handle);
    },
  );

  test('a live page comes up from under the pages of its tab', () => {
    take(open('Live'), open('A'), open('Feed'), () => liveNavigate('VBMLiveSentiment', {}));

    expect(whereAmI()).toBe('Live: LiveModeTab: VBMLiveSentiment');
  });

  test("a workflow moves and clears within its own stack, and passes on what it doesn't have", () => {
    take(open('VbmOobe'), open('Step2'), clearTo('Step3'));
    expect(whereAmI()).toBe('Feed: FeedPageRoute, VbmOobe: Step3');

    take(open('A'));
    expect(whereAmI()).toBe('Feed: FeedPageRoute, VbmOobe, A');
  });

  test('a page is pushed onto the voice enrollment, whether that is open or not', () => {
    take(() => navigateTopLevel('VbmOobe', 'Step2'));
    take(() => navigateTopLevel('VbmOobe', 'Step3'));

    expect(whereAmI()).toBe('Feed: FeedPageRoute, VbmOobe: Step2, Step3');
  });

  test.each(['Nowhere', 'constructor', 'TopLevelLoggedOut'])('%s is no page', (name) => {
    take(open(name));

    expect(whereAmI()).toBe('Feed: FeedPageRoute');
    expect(simulatedPhone.log.messages({ level: 'error', tag: 'Navigation' })).toEqual([
      `No navigator has a page named ${name}`,
    ]);
  });

  test("a workflow's functions take the options before the parameters", () => {
    const clearing = { shouldClearBackstack: true };
    take(() => createNavigationAPIs().navigate('FloatingActionModal', clearing));
    expect(pageInFront().params).toEqual({});

    // @ts-expect-error -- For the service's own `navigate` this is the place of the parameters.
    take(() => navigate('FloatingActionModal', clearing));
    expect(pageInFront().params).toEqual(clearing);

    // @ts-expect-error -- Nobody has declared this page.
    take(back, () => createNavigationAPIs().navigate('A', clearing, { day: 1 }));
    expect([whereAmI(), pageInFront().params]).toEqual(['Feed: A', { day: 1 }]);
  });

  test("the phone's back button closes the menu, then the page, then leaves", () => {
    take(open('A'), open('FloatingActionModal'), pressBack);
    expect(whereAmI()).toBe('Feed: FeedPageRoute, A');

    take(pressBack);
    expect(whereAmI()).toBe('Feed: FeedPageRoute');
    expect(simulatedPhone.appState.current()).toBe('active');

    take(pressBack);
    expect(simulatedPhone.appState.current()).toBe('background');
  });

  test('each change of route is reported once, in either tree', async () => {
    take(open('A'), open('A', { day: 2 }), open('HubPageRoute'), open('DebugPage'));
    expect(getRouteInfo().currentRoute).toBe('DebugPage');
    take(back);
    expect(getRouteInfo().currentRoute).toBe('HubPageRoute');

    const changes = () =>
      simulatedPhone.analytics
        .events('PAGE_NAVIGATION')
        .map(({ attributes }) => `${attributes.previousRoute} > ${attributes.currentRoute}`);
    await expect
      .poll(() => changes().slice(-5))
      .toEqual([
        'TopLevelSplashscreen > TopLevelHomeTabBarFeed',
        'FeedPageRoute > A',
        'A > HubPageRoute',
        'TopLevelHomeTabBarFeed > DebugPage',
        'DebugPage > TopLevelHomeTabBarFeed',
      ]);
    for (const metric of ['NavigateFrom.A', 'NavigateTo.A', 'NavigateBetween.A.HubPageRoute']) {
      expect(simulatedPhone.metrics.values('topLevelNavigationStateChange', metric)).toEqual([1]);
    }
  });
});
