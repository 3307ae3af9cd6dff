/*
 * Renders the guide above a `Feed` page on a simulated phone and uses it as a reader would. The
 * tests follow the scroll to a requested section, the cards that open and close, the links with
 * their press counters, and the time recorded on leaving. The phone is reset before each test,
 * because the tests compare whole lists of counters and log lines.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import NocturoQuickStartGuidePage from './NocturoQuickStartGuidePage';

const { log, metrics } = simulatedPhone;
const PAGES = { Guide: { screen: NocturoQuickStartGuidePage } };
/**
 * The links lead to these pages, so the navigator has to know them, though only the name and
 * parameters of the page in front are checked.
 */
const OTHERS = ['NocturoSettingsStarterPage', 'RivuzeCorvaneCSWebView', 'SettingsHelpPage'];
const INTERFERENCE_AT = 1200;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

const open = (params?: object) =>
  renderPages(PAGES, 'Guide', params, { beneath: ['Feed'], otherPages: OTHERS });
const scrollView = () => screen.getByTestId('page-scroll-view');
const toggleOf = (name: string) => screen.getByRole('button', { name });
/**
 * Visit counters such as `VisitedQSG` are left out, so that a test can compare the presses
 * exactly.
 */
const counted = () =>
  metrics.list().flatMap(({ methodName }) => (methodName.endsWith('Press') ? [methodName] : []));

/** Gives this section a position, because tests have no layout. */
function placeInterference() {
  // The getter sits on the prototype and so serves every element. It can't be an arrow function,
  // since it reads the element from `this`.
  vi.spyOn(HTMLElement.prototype, 'offsetTop', 'get').mockImplementation(function (
    this: HTMLElement,
  ) {
    return this.dataset.testid === 'qsgSleepInterference' ? INTERFERENCE_AT : 0;
  });
}

test.each([
  [undefined, 0],
  [{ scrollTo: 'SleepInterference' }, INTERFERENCE_AT],
  [{ scrollTo: 'Somewhere' }, 0],
])('opened with %o, the page shows that section, and only once', async (params, top) => {
  placeInterference();
  await open(params);
  await vi.waitFor(() => expect(scrollView().scrollTop).toBe(top));

  // Moves away from the section and then causes a render. A second scroll would change the 5
  // within the wait.
  scrollView().scrollTop = 5;
  fireEvent.click(toggleOf('Snooze'));
  await new Promise((resolve) => void setTimeout(resolve, 50));
  expect(scrollView().scrollTop).toBe(5);
});

test('only the first card begins open, and each opens for itself', async () => {
  await open();
  const openCards = () =>
    screen
      .getAllByRole('button', { expanded: true })
      .map((button) => button.getAttribute('aria-label'));
  expect(openCards()).toEqual(['Turn off an alarm']);

  fireEvent.click(toggleOf('Set up Sayra'));
  expect(openCards()).toEqual(['Turn off an alarm', 'Set up Sayra']);
  screen.getByText('Open Settings in this app.');
  fireEvent.click(toggleOf('Turn off an alarm'));
  expect(openCards()).toEqual(['Set up Sayra']);
});

test.each([
  ['device settings', 'DeviceSettingsPress', { name: 'NocturoSettingsStarterPage' }],
  [
    'Orvel Solvy support',
    'OrvelSupportPress',
    {
      name: 'RivuzeCorvaneCSWebView',
      params: {
        title: 'Orvel Solvy support',
        uri: 'https://help.simulated.test/gp/help/customer/display.html?nodeId=orvel-solvy',
      },
    },
  ],
  ['customer support', 'CustomerSupportPress', { name: 'SettingsHelpPage' }],
])('the link "%s"', async (name, counter, page) => {
  const { pageInFront } = await open();
  fireEvent.click(screen.getByRole('link', { name }));
  await vi.waitFor(() => expect(pageInFront()).toMatchObject(page));
  expect(counted()).toEqual([counter]);
});

test.each([
  [undefined, ['QSG']],
  [{ scrollTo: 'DeviceStatus' }, ['QSG']],
  [{ scrollTo: 'SleepInterference' }, ['Sleep Interference', 'QSG']],
])('the time spent on the page that was opened with %o', async (params, expected) => {
  const { pageNames } = await open(params);
  fireEvent.click(within(document.body).getByRole('button', { name: 'Back' }));
  await vi.waitFor(() => expect(pageNames()).toEqual(['Feed']));
  expect(counted()).toEqual(['HeaderBackButtonPress']);

  const durations = expected.map((section) => {
    // 'Sleep Interference' gives `TimeSpentOnSleepInterference`. Only the first space is removed,
    // which is enough for these names.
    const method = `TimeSpentOn${section.replace(' ', '')}`;
    return metrics.values(method, 'Duration');
  });
  // A single distinct value means that both metrics carry the same elapsed time. If nothing had
  // been recorded, the size would be 0.
  expect(new Set(durations.flat()).size).toBe(1);
  const lines = log.messages({ tag: 'Nocturo' }).filter((line) => line.startsWith('Time spent'));
  expect(lines).toEqual(
    expected.map((section) => `Time spent on ${section}: ${durations[0]?.[0]}ms`),
  );
});
