import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import {
  createAnalyticsPixel,
  createAnalyticsTracker,
  getRouteInfo,
  initialize,
  PageFocusContext,
} from '../index';

async function events() {
  await sleep(0);
  return simulatedPhone.analytics.events();
}

test('a page is tracked each time it comes to the front, and not for being drawn', async () => {
  const Page = createAnalyticsTracker()('profile')(({ name }: { name: string }) => (
    <Text>{name}</Text>
  ));
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <Page name="Maya" />
    </PageFocusContext>
  );

  const { rerender } = render(page(false));
  expect(screen.getByText('Maya')).toBeDefined();
  expect(await events()).toEqual([]);

  for (const isInFront of [true, true, false, true]) rerender(page(isInFront));
  const view = { name: 'profile', attributes: { eventType: 'PageView' } };
  expect(await events()).toMatchObject([view, view]);
});

test('a pixel is tracked once for each name, with the attributes of that moment', async () => {
  const Pixel = createAnalyticsPixel();

  const { rerender } = render(<Pixel trackName="lighting" attributes={{ step: '1' }} />);
  rerender(<Pixel trackName="lighting" attributes={{ step: '1' }} />);
  rerender(<Pixel trackName="clothing" attributes={{ step: '2' }} />);

  expect(await events()).toMatchObject([
    { name: 'lighting', attributes: { eventType: 'Impression', step: '1' } },
    { name: 'clothing', attributes: { step: '2' } },
  ]);
});

test('the current route is the innermost page in front', () => {
  const track = initialize('LaunchPage');
  expect(getRouteInfo().currentRoute).toBe('LaunchPage');

  const stack = { routes: [{ name: 'Home' }, { name: 'SleepPage' }] };
  const tabs = { index: 0, routes: [{ name: 'HomeTab', state: stack }, { name: 'SettingsTab' }] };
  track(undefined, tabs);
  expect(getRouteInfo().currentRoute).toBe('SleepPage');

  track(tabs, undefined);
  expect(getRouteInfo().currentRoute).toBe('SleepPage');
});
