import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { initialUISyncState, UISyncManagerRef } from '#connectivity/sync-state';
import { back, navigateByName } from '#core/navigation';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import {
  checkAndShowNoInternetToast,
  RivuzeAccessoryRefreshControl,
  RivuzeFullPageErrorMessage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { toastApi } from '#ui/toasts';

const control = () => screen.getByRole('button', { name: 'Refresh' });
const queued = () => toastApi.get().toast.map(({ toastID }) => toastID);

function emptyQueue() {
  while (queued().length > 0) toastApi.pop();
}
beforeEach(emptyQueue);

function whatGetsThrough() {
  emptyQueue();
  toastApi.showToast({ toastID: 'sync', toastCategory: 'ui-sync', toastType: 'error', text: '' });
  toastApi.showToast({ toastID: 'battery', toastCategory: 'band', toastType: 'error', text: '' });
  return queued();
}

test.each([true, undefined])(
  'a pull asks for a sync; the page takes part: %s',
  async (takesPart) => {
    const send = vi.fn(async () => {});
    const onRefresh = vi.fn();
    UISyncManagerRef.notifyManagerListeners({
      send,
      onChange: () => () => {},
      getState: () => initialUISyncState,
    });
    const props = { onRefresh, useRefreshCallback: takesPart, useRefreshing: takesPart };
    const { rerender } = render(<RivuzeAccessoryRefreshControl {...props} />);

    fireEvent.click(control());
    rerender(<RivuzeAccessoryRefreshControl {...props} refreshing />);

    expect(send).toHaveBeenCalledExactlyOnceWith({
      type: 'PullToRefreshMessage',
      timestamp: expect.any(Number),
    });
    expect(onRefresh).toHaveBeenCalledTimes(takesPart ? 1 : 0);
    expect(control().getAttribute('aria-busy')).toBe(String(takesPart === true));
    await waitFor(() =>
      expect(simulatedPhone.analytics.events('sync_request_data_device')).toHaveLength(1),
    );
  },
);

test("a sync's toasts show only while such a page is in front, however it is left", async () => {
  const pages = {
    Sleep: { screen: () => <RivuzeAccessoryRefreshControl blocklistedToastIds={['battery']} /> },
    Activity: { screen: () => <RivuzeAccessoryRefreshControl /> },
  };
  await renderPages(pages, 'Sleep', undefined, { beneath: ['Feed'], otherPages: ['Help'] });
  expect(whatGetsThrough()).toEqual(['sync']);

  for (const [move, expected] of [
    [() => navigateByName('Activity'), ['sync', 'battery']],
    [() => navigateByName('Help'), ['battery']],
    [back, ['sync', 'battery']],
    [back, ['sync']],
    [simulatedPhone.systemBack.press, ['battery']],
  ] as const) {
    await act(async () => move());
    expect(whatGetsThrough()).toEqual(expected);
  }
});

test("a page that goes late doesn't undo what the next one has set", () => {
  const page = <RivuzeAccessoryRefreshControl blocklistedToastIds={['battery']} />;
  const first = render(page);
  render(page);
  first.unmount();
  expect(whatGetsThrough()).toEqual(['sync']);
});

test('offline, pulls say so once, and each reloads all the same', async () => {
  await checkAndShowNoInternetToast();
  expect(queued()).toEqual([]);

  simulatedPhone.network.goOffline();
  const onRefresh = vi.fn();
  render(<RivuzeRefreshControl onRefresh={onRefresh} />);
  fireEvent.click(control());
  fireEvent.click(control());

  expect(onRefresh).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(queued()).toHaveLength(1));
  await checkAndShowNoInternetToast();
  expect(queued()).toEqual(['homepage-no-internet-toast']);
});

test('so does a page of the band that shows its own failure', async () => {
  simulatedPhone.network.goOffline();
  render(<RivuzeAccessoryRefreshControl blocklistedToastIds="all" />);
  fireEvent.click(control());

  const { announcements } = simulatedPhone.screenReader;
  await waitFor(() => expect(announcements()).toEqual(["You're offline"]));
});

test("a page that says itself that the phone is offline isn't repeated by a toast, but aloud", async () => {
  simulatedPhone.network.goOffline();
  const pages = {
    Sleep: {
      screen: () => (
        <>
          <RivuzeRefreshControl />
          <RivuzeFullPageErrorMessage />
        </>
      ),
    },
  };
  await renderPages(pages, 'Sleep', undefined, { beneath: ['Feed'] });
  await screen.findByText("You're offline");
  const { announcements } = simulatedPhone.screenReader;
  await waitFor(() => expect(announcements()).toHaveLength(1));

  fireEvent.click(control());
  await waitFor(() => expect(announcements().slice(1)).toEqual(["You're offline"]));
  expect(queued()).toEqual([]);

  await act(async () => back());
  await act(checkAndShowNoInternetToast);
  expect(queued()).toEqual(['homepage-no-internet-toast']);
});
