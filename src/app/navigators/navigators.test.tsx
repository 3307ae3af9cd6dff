import { act, screen, waitFor } from '@testing-library/react';
import { createContext, use, type PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { PageEntry } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { killApplication, openPage, startApplication } from '#simulator/testing';

import { findHome, findTabInFront, press, startWith } from '../app.fixtures';
import { getString } from '../strings';
import { createHomeTabs } from './createHomeTabs';

const { build, links, log, notifications, systemBack } = simulatedPhone;

function page(title: string): PageEntry {
  return { screen: () => <Text role="heading">{title}</Text> };
}

const findPage = (name: string) => screen.findByRole('heading', { name });
const tabNames = () => screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-label'));

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

describe('the tabs', () => {
  test('hold the pages of their manifests, a later one over an earlier one', () => {
    const [early, late, browse] = [page('Early'), page('Late'), page('Browse')];
    const manifest = (pages: Record<string, PageEntry>) => ({ name: '', pages, debugPages: {} });

    const tabs = createHomeTabs({
      rivuzeAppManifest: manifest({ Feed: early, Hub: early, SettingsPage: early }),
      activityManifest: manifest({ Both: late, Recording: { ...late, coversTabs: true } }),
      sleepDomainManifest: manifest({ Both: early }),
      myLabsManifest: manifest({ MyLabsBrowsePageWrapper: browse }),
      saffoManifest: manifest({ Partners: early }),
    });

    expect(Object.fromEntries(tabs.map(({ name, pages }) => [name, Object.keys(pages)]))).toEqual({
      Feed: ['FeedPageRoute', 'Both'],
      Hub: ['HubPageRoute', 'Both'],
      Lab: ['MyLabsBrowsePageWrapper', 'Both'],
      Live: ['LivePage'],
      Settings: ['SettingsPage', 'Partners', 'Both'],
    });
    expect(tabs[0]?.pages.Both).toBe(late);
  });

  test('include the programs once their first page is registered', async () => {
    await startWith({ myLabsManifest: { pages: {} } });
    await findHome();
    expect(tabNames()).toEqual(['Home', 'Health', 'Live', 'Settings']);

    await startWith({ myLabsManifest: { pages: { MyLabsBrowsePageWrapper: page('Browse') } } });
    await press('Programs', 'tab');
    await findPage('Browse');
  });

  test('each keep their own stack, and a page lies on the one in front', async () => {
    await startWith({ ulvetManifest: { pages: { A: page('A'), B: page('B') } } });
    await openPage('A');
    await findPage('A');
    await press('Health', 'tab');
    await openPage('B');
    await findPage('B');
    await findTabInFront('Health');

    await press('Home', 'tab');
    await findPage('A');
    expect(screen.queryByRole('heading', { name: 'B' })).toBeNull();

    await press('Home', 'tab');
    await waitFor(() => expect(screen.queryByText('A')).toBeNull());
    await press('Health', 'tab');
    await findPage('B');
  });
});

test('a page that covers the tabs opens over their bar, also by a link, and leads back', async () => {
  const deepLinkMap = { record: { navigationScreens: ['Hub', 'UlvetHelloWorld'] } } as const;
  const UlvetHelloWorld = { ...page('Recording'), coversTabs: true };
  await startWith({ ulvetManifest: { deepLinkMap, pages: { UlvetHelloWorld }, debugPages: {} } });
  await findHome();

  links.tap('https://links.simulated.test/deeplink/v1/record');
  await findPage('Recording');
  expect(screen.queryByRole('tab')).toBeNull();

  act(() => systemBack.press());
  await findTabInFront('Health');
});

test('links leave a page that holds work where it is, and open theirs above it', async () => {
  const pages = {
    Recording: { ...page('Recording'), holdsWork: true },
    Public: { ...page('Public'), deepLinkEnabled: true },
  };
  await startWith({ ulvetManifest: { pages } });
  await openPage('Recording');
  await findPage('Recording');

  links.tap('orvel://main/settings/SettingsPage');
  links.tap('orvel://main/hub/Public');
  await findPage('Public');
  expect(screen.queryByRole('tab')).toBeNull();

  act(() => systemBack.press());
  await findPage('Recording');
});

test('a debug page opens over the tabs, but not in a store build', async () => {
  await startApplication();
  await openPage('UlvetHelloWorld', { name: 'Ada' });
  await screen.findByText('Hello user, Ada');
  act(() => systemBack.press());
  await findHome();

  build.setType('store');
  await startApplication();
  await openPage('UlvetHelloWorld');
  await waitFor(() =>
    expect(log.messages()).toContain('No navigator has a page named UlvetHelloWorld'),
  );
});

test("pages lie inside the domains' providers", async () => {
  const Greeting = createContext('Outside');
  const Provider = ({ children }: PropsWithChildren) => (
    <Greeting value="Inside">{children}</Greeting>
  );
  const Reader = () => <Text>{use(Greeting)}</Text>;

  await startWith({
    ulvetManifest: { contextProviders: [Provider], pages: { Reader: { screen: Reader } } },
  });
  await openPage('Reader');

  await screen.findByText('Inside');
});

test('a page that breaks offers the way back', async () => {
  function Broken(): never {
    throw new Error('Broken');
  }
  // React logs the errors that a boundary has caught.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await startWith({ ulvetManifest: { pages: { Broken: { screen: Broken } } } });
  await openPage('Broken');
  await findPage(getString('page_failed_title'));

  await press(getString('page_failed_go_back'));

  await waitFor(() => expect(screen.queryByText(getString('page_failed_title'))).toBeNull());
});

describe('a link', () => {
  const DIRECT = 'https://links.simulated.test/deeplink/v1/data';
  const cases = [
    { url: DIRECT, tab: 'Health' },
    {
      url: `https://links.simulated.test/gp/r.html?U=${encodeURIComponent(DIRECT)}`,
      tab: 'Health',
    },
    { url: 'orvel://main/settings/SettingsPage', tab: 'Settings' },
    { url: 'orvel://main/hub/Hub', tab: 'Health' },
  ];

  test.each(cases)(
    'to $url opens $tab, with the application closed and open',
    async ({ url, tab }) => {
      killApplication();
      links.tap(url);
      await startApplication();
      await findTabInFront(tab);

      await press('Home', 'tab');
      await findHome();
      links.tap(url);
      await findTabInFront(tab);
    },
  );

  test("of a domain's own table opens its page", async () => {
    const deepLinkMap = { template: { navigationScreens: ['Hub', 'UlvetHelloWorld'] } } as const;
    await startWith({ ulvetManifest: { deepLinkMap } });
    await findHome();

    links.tap('https://links.simulated.test/deeplink/v1/template');

    await screen.findByText(/^Hello user/);
  });

  test('is dropped before sign-in', async () => {
    simulatedPhone.authentication.endSession();
    simulatedPhone.authentication.answerAutomatically({ accountId: 'maya' });
    killApplication();
    links.tap(DIRECT);
    await startApplication();
    await waitFor(() => expect(log.messages().join()).toContain('was dropped'));

    await press('Sign in');

    await findHome();
  });
});

test('a tap on a notice starts the application on its page, with its parameters', async () => {
  notifications.setStatus('Authorized');
  await startApplication();
  await findHome();
  const { createDeepLinkingURIFromPageNameAndProps } = await import('#core/navigation');
  const { Notifications } = await import('#platform/notifications');
  const link = createDeepLinkingURIFromPageNameAndProps('main', 'hub', 'UlvetHelloWorld', {
    name: 'Ada',
  });
  Notifications.sendInstantNotification({
    title: 'Hello',
    body: 'Ada',
    notificationInfo: { type: 'deeplinking', payload: { uri: link } },
  });
  await waitFor(() => expect(notifications.shown()).toHaveLength(1));

  killApplication();
  notifications.tap(notifications.shown()[0]?.id ?? '');
  await startApplication();

  await screen.findByText('Hello user, Ada');
});
