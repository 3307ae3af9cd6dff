/*
 * Renders banners both from the store in a list and as a fixed `RivuzeBanner`, then checks the
 * drawn text, the callbacks, and the recorded metrics and events. The store outlives a test, so
 * it's emptied before each one. `post` fills the slot `Home`, while `Sleep` is the slot that
 * mustn't affect it.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { useLayoutEffect } from 'react';
import { Button } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import {
  type Banner,
  bannerApi,
  clearBannerStore,
  RivuzeBanner,
  RivuzeBannerList,
} from '#ui/banners';
import { RivuzeChildPageContainer } from '#ui/pages';

import { touch } from '../touch.fixtures';

beforeEach(clearBannerStore);

/**
 * The text defaults to the ID, so `shown` can list IDs. `act` lets a mounted list redraw before
 * the next line.
 */
function post(bannerID: string, channel: string, rest: Partial<Banner> = {}) {
  const banner = { bannerID, bodyText: bannerID, testID: 'banner', ...rest };
  act(() => bannerApi.submitBanner(banner, 'Home', channel));
}

const shown = () => screen.queryAllByTestId('banner').map((banner) => banner.textContent);

// `Tips` is used first, but the order becomes `Unused`, `Errors`, `Tips`, and the empty `Unused`
// draws nothing. Posting `a` again takes it out of `[a, b]` and appends it, which gives `[b, a]`.
// The `a` in `Errors` is a separate banner.
test('a list shows its slot: named channels first, a replaced banner last in its own', () => {
  post('a', 'Tips');
  post('b', 'Tips');
  render(<RivuzeBannerList bannerSlot="Home" channelRenderOrder={['Unused', 'Errors']} />);
  const earlier = bannerApi.getBannersBySlot('Home');

  post('a', 'Errors', { bodyText: 'error' });
  post('a', 'Tips', { bodyText: 'newer' });
  act(() =>
    bannerApi.submitBanner({ bannerID: 'c', bodyText: 'c', testID: 'banner' }, 'Sleep', 'Tips'),
  );
  expect(shown()).toEqual(['error', 'b', 'newer']);

  act(() => bannerApi.dismissBanner('a', 'Home', 'Tips'));
  expect(shown()).toEqual(['error', 'b']);
  // The snapshot taken before still has both banners, because changes build new maps and arrays
  // instead of altering those handed out.
  expect([...earlier.bannerSlotChannels]).toMatchObject([
    ['Tips', [{ bodyText: 'a' }, { bodyText: 'b' }]],
  ]);
});

test('a list shows what its page posts while both appear', () => {
  const banner = { bannerID: 'early', bodyText: 'early', testID: 'banner' };
  function Page() {
    // A layout effect runs after the list has read its first snapshot but before it subscribes, so
    // the list's listener misses this post. It's shown because `subscribe` reads the slot again.
    useLayoutEffect(() => bannerApi.submitBanner(banner, 'Home', 'Tips'), []);
    return <RivuzeBannerList bannerSlot="Home" />;
  }

  render(<Page />);
  expect(shown()).toEqual(['early']);
});

test('every post is counted and logged, and listeners hear of their slot until they leave', async () => {
  const listener = vi.fn();
  const leave = bannerApi.registerChangeListener(listener, 'Home');
  // Dismissing in an unused slot stores nothing but still notifies, so the listener gets one empty
  // map, for `Home` alone.
  bannerApi.dismissBanner('unknown', 'Home', 'Tips');
  bannerApi.dismissBanner('unknown', 'Sleep', 'Tips');
  leave();

  post('no sync', 'Errors', { analyticsProps: { notificationDomain: 'Platform' } });
  post('no sync', 'Errors');

  expect(listener.mock.calls).toEqual([[{ bannerSlotChannels: new Map() }]]);
  expect(simulatedPhone.metrics.values('submitBanner', 'no_sync.Count')).toEqual([1, 1]);
  await expect
    .poll(() => simulatedPhone.analytics.events('notification').map((event) => event.attributes))
    .toMatchObject([{ notificationDomain: 'Platform' }, { notificationType: 'BANNER' }]);
});

test('dismissing in a list takes the banner out of the store, so that it can come again', async () => {
  // Reading the store during the call shows that the banner is gone before `onDismiss` runs.
  const onDismiss = vi.fn(() => bannerApi.getBannersBySlotAndChannel('Home', 'Tips'));
  render(<RivuzeBannerList bannerSlot="Home" />);
  post('a', 'Tips', { actionIconType: 'dismiss', onDismiss });

  await userEvent.click(screen.getByRole('button', { name: 'Dismiss' }));
  expect(onDismiss).toHaveReturnedWith([]);
  expect(shown()).toEqual([]);

  post('a', 'Tips');
  expect(shown()).toEqual(['a']);
});

test('what a banner moves as it comes or goes takes no touch in the next moment', async () => {
  const save = vi.fn();
  const page = (hasBanner: boolean) => (
    <RivuzeChildPageContainer title="Bedtime">
      {hasBanner && <RivuzeBanner bannerID="late" bodyText="Not everything could be loaded" />}
      <Button title="Save" onPress={save} />
    </RivuzeChildPageContainer>
  );
  const { rerender } = render(page(false));
  const touchSave = () => touch(screen.getByRole('button', { name: 'Save' }));
  touchSave();
  expect(save).toHaveBeenCalledOnce();

  for (const hasBanner of [true, false]) {
    save.mockClear();
    rerender(page(hasBanner));
    touchSave();
    expect(save).not.toHaveBeenCalled();
    // Ignored touches aren't counted, so the first that gets through makes exactly one call and
    // ends the wait.
    await waitFor(() => {
      touchSave();
      expect(save).toHaveBeenCalledOnce();
    });
  }
});

test.each([
  [undefined, 'Your bedtime moved'],
  ['See why', 'See why'],
])('with the link %s, a press counts once and dismissing is no press', async (link, name) => {
  const [onBannerPress, onDismiss] = [vi.fn(), vi.fn()];
  render(
    <RivuzeBanner
      bannerID="bedtime"
      testID="banner"
      bodyText="Your bedtime moved"
      actionText1={link}
      actionIconType="dismiss"
      onBannerPress={onBannerPress}
      onDismiss={onDismiss}
    />,
  );

  // Three presses are due: Enter on the first tab stop, a click on the button, and a click on the
  // panel. If a click on the button or the dismiss icon also reached the panel's handler, there
  // would be more.
  await userEvent.keyboard('{Tab}{Enter}');
  await userEvent.click(screen.getByRole('button', { name }));
  await userEvent.click(screen.getByTestId('banner'));
  await userEvent.click(screen.getByRole('button', { name: 'Dismiss' }));

  expect(onBannerPress).toHaveBeenCalledTimes(3);
  expect(onDismiss).toHaveBeenCalledOnce();
  expect(shown()).toEqual([]);
});
