import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import {
  createOriginSafelistValidator,
  RivuzeBaseWebView,
  RivuzeCorvaneCSWebView,
} from '#ui/pages';

const SITE = 'https://pages.simulated.test';

const open = (params: object) =>
  renderPages({ Web: { screen: RivuzeCorvaneCSWebView } }, 'Web', params, { beneath: ['Feed'] });

test.each([
  ['https://help.example.com', true],
  ['https://help.example.com?topic=band', true],
  ['HTTPS://Help.Example.com:443/a#b', true],
  ['http://help.example.com/', false],
  ['https://help.example.com:8443/', false],
  ['https://help.example.com.evil.test/', false],
  ['https://help.example.com@evil.test/', false],
  ['https://help.example.com:443@evil.test/', false],
  [String.raw`https://evil.test\@help.example.com/`, false],
  ['https://evil.test/https://help.example.com', false],
  ['javascript:alert(1)', false],
  ['no origin', false],
])('%s is on the safelist: %s', (address, isAllowed) => {
  const validator = createOriginSafelistValidator(['https://help.example.com/', 'no origin']);
  expect(validator(address)).toBe(isAllowed);
});

test("the phone's back button retraces the links before it leaves", async () => {
  const { pageInFront } = await open({ title: 'Support', uri: SITE, metricName: 'Support' });
  const { contentDocument } = await screen.findByTitle<HTMLIFrameElement>('Help');
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  if (!contentDocument) throw new Error('The frame is empty.');
  fireEvent.click(within(contentDocument.body).getByText('Charging your band'));
  await screen.findByTitle('Charging your band');

  await act(async () => simulatedPhone.systemBack.press());
  await screen.findByTitle('Help');
  await act(async () => simulatedPhone.systemBack.press());

  expect(pageInFront().name).toBe('Feed');
  expect(simulatedPhone.metrics.values('WebView.Support', 'SuccessRate')).toEqual([1]);
});

test("both back buttons run the caller's action", async () => {
  const onBackPressed = vi.fn();
  const screens = {
    Web: {
      screen: () => <RivuzeBaseWebView source={{ uri: SITE }} onBackPressed={onBackPressed} />,
    },
  };
  const { pageInFront } = await renderPages(screens, 'Web', undefined, { beneath: ['Feed'] });
  await screen.findByTitle('Help');

  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await act(async () => simulatedPhone.systemBack.press());

  expect(onBackPressed).toHaveBeenCalledTimes(2);
  expect(pageInFront().name).toBe('Web');
});

test('offline it says so, and opens as soon as the network is back', async () => {
  simulatedPhone.network.goOffline();
  await open({ uri: SITE });
  await screen.findByRole('heading', { name: "You're offline" });

  screen.getByRole('button', { name: 'Try again' });
  act(() => simulatedPhone.network.goOnline());
  await screen.findByTitle('Help');
});

test('a site that never answers is given up', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.steps.stopBefore('pages.simulated.test/');
  await open({ uri: SITE });
  screen.getByRole('progressbar');

  await act(() => vi.advanceTimersByTimeAsync(30_000));
  screen.getByRole('heading', { name: 'Something went wrong' });
});

test.each([{ uri: 'http://pages.simulated.test' }, { uri: 'file:///etc/hosts' }, { uri: 7 }, {}])(
  '%j is not opened',
  async (params) => {
    await open(params);
    screen.getByRole('heading', { name: "Can't open this page" });
    expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  },
);
