import { act, fireEvent, screen } from '@testing-library/react';
import { useEffect, type PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { describe, expect, test, vi } from 'vitest';

import { loadWhenShown } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import {
  back,
  navigateByName,
  navigateTopLevel,
  PageFallbacksContext,
  usePageEvent,
  usePageHandle,
  usePageParams,
  type PageFallbacks,
} from '..';
import {
  inOneTurn,
  pageInFront,
  stackOf,
  startSmallApplication,
  take,
  whereAmI,
} from '../navigation.fixtures';

const open = (name: string, params?: object) => () => navigateByName(name, params);

describe('focus events', () => {
  const FOCUS = ['willFocus', 'didFocus'];
  const BLUR = ['willBlur', 'didBlur'];

  function createListeningPage(heard: string[] = []) {
    function Listening() {
      usePageEvent('willFocus', () => heard.push('willFocus'));
      usePageEvent('didFocus', () => heard.push('didFocus'));
      usePageEvent('willBlur', () => heard.push('willBlur'));
      usePageEvent('didBlur', () => heard.push('didBlur'));
      return null;
    }
    return { heard, Listening };
  }

  test.each(['A', 'Hub', 'FloatingActionModal', 'DebugPage'])('under %s, and back', (name) => {
    const { heard, Listening } = createListeningPage();
    startSmallApplication({ pages: { Listening: { screen: Listening } } });
    take(open('Listening'), open('Listening', { day: 2 }), open(name));
    expect(heard).toEqual([...FOCUS, ...BLUR]);

    take(back);
    expect(heard).toEqual([...FOCUS, ...BLUR, ...FOCUS]);
  });

  test.each([back, () => navigateTopLevel('TopLevelLoggedOut')])(
    'a page that loads late hears its first focus, and its blur when it is removed (%#)',
    async (remove) => {
      const { heard, Listening } = createListeningPage();
      const Late = loadWhenShown(async () => ({ default: Listening }));
      startSmallApplication({ pages: { Late: { screen: Late } } });

      await act(async () => navigateByName('Late'));
      expect(heard).toEqual(FOCUS);

      take(remove);
      expect(heard).toEqual([...FOCUS, ...BLUR]);
    },
  );

  test('the old page hears of its blur before the new one of its focus', () => {
    const { heard, Listening } = createListeningPage();
    startSmallApplication({ pages: { One: { screen: Listening }, Two: { screen: Listening } } });
    take(open('One'), open('Two'), back);

    expect(heard).toEqual([...FOCUS, ...BLUR, ...FOCUS, ...BLUR, ...FOCUS]);
  });
});

describe("a page's handle", () => {
  type Handle = ReturnType<typeof pageInFront>['handle'];

  test.each<[string, (handle: Handle) => void, string]>([
    ['pop', (handle) => handle.pop(2), 'Feed: FeedPageRoute, A'],
    ['pop beyond the first page', (handle) => handle.pop(9), 'Feed: FeedPageRoute'],
    ['popToTop', (handle) => handle.popToTop(), 'Feed: FeedPageRoute'],
    ['popTo', (handle) => handle.popTo('A'), 'Feed: FeedPageRoute, A'],
    ['replace', (handle) => handle.replace('Public'), 'Feed: FeedPageRoute, A, B, Public'],
    ['replace by a first page', (handle) => handle.replace('HubPageRoute'), 'Hub: HubPageRoute'],
    [
      'goBack twice',
      (handle) => inOneTurn(handle.goBack, handle.goBack)(),
      'Feed: FeedPageRoute, A, B',
    ],
  ])('%s', (_title, use, end) => {
    startSmallApplication();
    take(open('A'), open('B'), open('C'), () => use(pageInFront().handle));

    expect(whereAmI()).toBe(end);
  });

  test('returns to a page below with new parameters, without mounting it again', () => {
    startSmallApplication();
    take(open('A', { day: 1 }));
    const { handle } = pageInFront();
    take(open('B'));
    expect(handle.isFocused()).toBe(false);

    take(() => pageInFront().handle.popTo('A', { day: 2 }));
    expect(pageInFront().params).toEqual({ day: 2 });
    expect(handle.isFocused()).toBe(true);
  });

  test.each<[string, (handle: Handle) => void, string]>([
    ['pop', (handle) => handle.pop(2), 'A, C'],
    ['popToTop', (handle) => handle.popToTop(), 'C'],
    ['popTo', (handle) => handle.popTo('A', { day: 2 }), 'A, C'],
    ['popTo a page that is missing', (handle) => handle.popTo('D'), 'A, B, D, C'],
    ['goBack twice', (handle) => inOneTurn(handle.goBack, handle.goBack)(), 'A, B, C'],
  ])('%s leaves what lies above the page', (_title, use, end) => {
    startSmallApplication({ pages: { D: { screen: () => null } } });
    take(open('A'), open('B'), open('Public'));
    const { handle } = pageInFront();
    take(open('C'), () => use(handle));

    expect(whereAmI()).toBe(`Feed: FeedPageRoute, ${end}`);
  });

  test("on a workflow's first page: popToTop stays, and goBack leaves the workflow alone", () => {
    startSmallApplication();
    take(open('A'), open('VbmOobe'));
    const { handle } = pageInFront();

    take(handle.popToTop);
    expect(whereAmI()).toBe('Feed: FeedPageRoute, A, VbmOobe: Step1');

    take(inOneTurn(handle.goBack, handle.goBack));
    expect(whereAmI()).toBe('Feed: FeedPageRoute, A');
  });

  test.each([
    { name: 'FeedPageRoute', canGoBack: false },
    { name: 'SettingsPage', canGoBack: false },
    { name: 'A', canGoBack: true },
    { name: 'DebugPage', canGoBack: true },
    { name: 'VbmOobe', canGoBack: true },
    { name: 'VbmOobe', stopRouteName: 'VbmOobe', canGoBack: false },
  ])('knows whether a page lies beneath: %o', ({ name, stopRouteName, canGoBack }) => {
    startSmallApplication();
    take(open(name));

    expect(pageInFront().handle.canGoBack(stopRouteName)).toBe(canGoBack);
  });
});

test("a workflow's first page may move on while it mounts", () => {
  function Skipping() {
    useEffect(() => navigateByName('Second', {}, { shouldClearBackstack: true }), []);
    return null;
  }
  const Workflow = stackOf({ First: { screen: Skipping }, Second: { screen: () => null } });
  startSmallApplication({ pages: { Workflow: { screen: Workflow } } });
  take(open('Workflow'));

  expect(whereAmI()).toBe('Feed: FeedPageRoute, Workflow: Second');
});

test("a tab's first page may clear its parameters and open another page while it mounts", () => {
  function Asking() {
    const isAsked = Object.hasOwn(usePageParams(), 'wish');
    useEffect(() => {
      if (isAsked) inOneTurn(open('SettingsPage', {}), open('A'))();
    }, [isAsked]);
    return null;
  }
  startSmallApplication({ pages: { SettingsPage: { screen: Asking } } });
  take(open('SettingsPage', { wish: true }));

  expect(whereAmI()).toBe('Settings: SettingsPage, A');
});

test('opening a page draws it once, and not the page beneath', () => {
  const Below = vi.fn(() => null);
  const Above = vi.fn(() => null);
  startSmallApplication({ pages: { Below: { screen: Below }, Above: { screen: Above } } });
  take(open('Below'), open('Above'));

  expect([Below.mock.calls.length, Above.mock.calls.length]).toEqual([1, 1]);
});

test('the main experience is announced once, however many of its pages mount', () => {
  const onMainExperience = vi.fn();
  const manifest = { name: 'X', pages: {}, debugPages: {}, lifecycleHandler: { onMainExperience } };
  startSmallApplication({ experience: 'TopLevelOobe', manifests: [manifest] });
  expect(onMainExperience).not.toHaveBeenCalled();

  take(() => navigateTopLevel('TopLevelHomeTabBarFeed'), open('A'), open('Hub'));
  expect(onMainExperience).toHaveBeenCalledOnce();
});

describe("a page that can't be shown", () => {
  const fallbacks: PageFallbacks = {
    LoadingView: () => <Text>Loading</Text>,
    ErrorView: function ErrorView({ error, retry }) {
      return (
        <>
          <Text onPress={retry}>{error.message}</Text>
          <Text onPress={usePageHandle().goBack}>Back</Text>
        </>
      );
    },
  };

  function Fallbacks({ children }: PropsWithChildren) {
    return <PageFallbacksContext value={fallbacks}>{children}</PageFallbacksContext>;
  }

  async function renderFailingOnce() {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const load = vi
      .fn(async () => ({ default: () => <Text>Loaded</Text> }))
      .mockRejectedValueOnce(new Error('No code'));
    const pages = { Fragile: { screen: loadWhenShown(load) } };
    return renderPages(pages, 'Fragile', {}, { beneath: ['Home'], providers: [Fallbacks] });
  }

  test('is logged, and can be tried again', async () => {
    await renderFailingOnce();
    expect(simulatedPhone.log.messages({ tag: 'Navigation' })).toEqual([
      'The page Fragile failed: Error: No code',
    ]);

    fireEvent.click(screen.getByText('No code'));
    screen.getByText('Loading');
    await screen.findByText('Loaded');
  });

  test('can be left', async () => {
    const { pageNames } = await renderFailingOnce();
    fireEvent.click(screen.getByText('Back'));

    expect(pageNames()).toEqual(['Home']);
  });
});
