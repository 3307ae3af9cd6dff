/*
 * Drives the shared queue, the provider and the outlets together, on a simulated phone and with
 * fake timers. A test raises toasts, lets time pass in small steps, and compares the labels on the
 * screen with the expected ones. Some tests also read what the phone has logged, counted or
 * announced. The shared queue outlives a test, so it's emptied before the next one; tests of
 * suppression and of failures create their own queue.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { StrictMode } from 'react';
import { Modal } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { RivuzeBottomSheet } from '#ui/sheets';
import {
  createToastApi,
  RivuzeToastContextProvider,
  type Toast,
  toastApi,
  ToastOutlet,
} from '#ui/toasts';

beforeEach(() => {
  vi.useFakeTimers();
  // `pop` drops the first toast, so this ends with an empty queue whatever the last test has left.
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

/**
 * The text doubles as the id, unless `rest` overrides one of them. `toast('by id', { text:
 * 'lifted' })` keeps the id `by id`.
 */
function toast(text: string, rest: Partial<Toast> = {}): Toast {
  return { toastID: text, toastCategory: 'sleep', toastType: 'default', text, ...rest };
}

/**
 * `act` lets React draw the new queue before the test goes on.
 */
const raise = (...toasts: Toast[]) => act(() => toasts.forEach((one) => toastApi.showToast(one)));
/**
 * Reads the accessible labels, which `formatAccessible` has changed: `NO INTERNET` is found as `No
 * internet`.
 */
const shown = () => screen.queryAllByRole('status').map((bar) => bar.getAttribute('aria-label'));
const logged = () =>
  simulatedPhone.analytics.events('notification').map(({ attributes }) => attributes);

/**
 * Goes in steps of 50 ms, so that React can render, and effects can set new timers, before more
 * time passes. One large step could skip timers that depend on a render. A remainder counts as a
 * full step: 120 would pass 150 ms.
 */
async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 50) {
    await act(() => vi.advanceTimersByTimeAsync(50));
  }
}

/**
 * Each name mounts a modal with an outlet, and the last one added is the newest. The keys keep the
 * first sheet mounted while a second comes and goes. Strict mode runs effects, their cleanup, and
 * the effects again on mounting, so an outlet must survive registering twice.
 */
const page = (sheets: string[] = []) => (
  <StrictMode>
    <RivuzeToastContextProvider>
      {sheets.map((name) => (
        <Modal key={name} testID={name}>
          <ToastOutlet />
        </Modal>
      ))}
    </RivuzeToastContextProvider>
  </StrictMode>
);

test('toasts come one after another, each once, also the same one twice', async () => {
  // The same object is queued twice. `toEntry` copies it with a new `entryId`, so each showing has
  // its own time.
  const saved = toast('Saved');
  raise(saved);
  // Nothing is mounted yet, so the toast's time must not begin. It still gets its full 4000 ms
  // below.
  await pass(10_000);
  render(page());
  raise(saved, toast('NO INTERNET'));

  // A toast is still there after its 4000 ms, and has made way for the next one 250 ms later. The
  // third label shows that both showings of `Saved` took a turn.
  for (const label of ['Saved', 'Saved', 'No internet']) {
    expect(shown()).toEqual([label]);
    await pass(4000);
    expect(shown()).toEqual([label]);
    await pass(250);
  }
  expect(shown()).toEqual([]);
});

test('an action link stays longer, runs once, and takes its toast away', async () => {
  const onPress = vi.fn();
  const analyticsProps = { notificationDomain: 'Nutrition' };
  const touchableConfiguration = { touchableText: 'See plan', onPress, analyticsProps };
  render(page());
  raise(toast('Saved', { touchableConfiguration }), toast('Next'));
  // Longer than the 4000 ms of a plain toast, but within the 6000 ms of one with an action.
  await pass(5500);

  const link = screen.getByRole('button', { name: 'See plan' });
  fireEvent.click(link);
  // The second click comes while the toast is on its way out, and must not run the action again.
  fireEvent.click(link);
  await pass(250);

  expect(onPress).toHaveBeenCalledOnce();
  expect(shown()).toEqual(['Next']);
  // Skips the two `SUBMITTED` events, one for each raised toast. Just one `PRESSED` event may
  // follow.
  expect(logged().slice(2)).toMatchObject([{ notificationAction: 'PRESSED', ...analyticsProps }]);
});

test('the newest sheet shows the toast, which keeps its time and is spoken once', async () => {
  const { rerender } = render(page());
  raise(toast('Saved'));

  // Three moves, 1000 ms apart, use up 3000 ms. The last 1000 ms pass on the page, so a move that
  // restarted the time would keep the toast beyond the 4250 ms at which it must be gone.
  for (const sheets of [['first'], ['first', 'second'], ['first']]) {
    await pass(1000);
    rerender(page(sheets));
    expect(screen.getAllByText('Saved')).toHaveLength(1);
    // `getByText` throws if the newest sheet doesn't contain the toast, so this needs no `expect`.
    within(screen.getByTestId(sheets.at(-1) ?? '')).getByText('Saved');
  }

  rerender(page());
  await pass(1000);
  expect(shown()).toEqual(['Saved']);
  await pass(250);
  expect(shown()).toEqual([]);
  // The toast was drawn in five places in turn, but is announced once, because its stay is kept by
  // queue entry.
  expect(simulatedPhone.screenReader.announcements()).toEqual(['Saved']);
});

describe('for who listens', () => {
  const undo = { touchableText: 'Undo', onPress: () => {}, isUndo: true };
  const seePlan = { touchableText: 'See plan', onPress: () => {} };
  const action = (name: string) => screen.queryByRole('button', { name });
  // The body is the active element while nothing has the focus, so this tells whether a toast has
  // taken it.
  const isAtWork = () => document.activeElement === document.body;

  beforeEach(() => simulatedPhone.screenReader.turn('on'));

  test('what a press on a sheet has removed can be brought back from where they are', async () => {
    const sheet = (isOpen: boolean) => (
      <RivuzeToastContextProvider>
        <RivuzeBottomSheet visible={isOpen} title="Greek salad" />
      </RivuzeToastContextProvider>
    );
    const { rerender } = render(sheet(true));
    await pass(500);
    rerender(sheet(false));
    raise(toast('Deleted: Greek salad', { touchableConfiguration: undo }));
    await pass(1000);

    expect(document.activeElement).toBe(action('Undo'));
    expect(simulatedPhone.screenReader.announcements()).toEqual(['Deleted: Greek salad. Undo.']);
    // Ten times the usual stay of a toast with an action. It remains until it's dismissed.
    await pass(60_000);
    fireEvent.click(screen.getByRole('button', { name: 'Dismiss' }));
    await pass(250);
    expect(shown()).toEqual([]);
  });

  test('another action waits for them, but holds nothing up, and leaves them at their work', async () => {
    render(page());
    raise(toast('Added', { touchableConfiguration: seePlan }));
    await pass(60_000);
    expect(action('See plan')).not.toBeNull();
    expect(isAtWork()).toBe(true);

    // This toast finds another one ahead of it, so its `hasWaited` is true. It replaces the first
    // within 500 ms, but unlike the undo in the test above, it doesn't take the focus.
    raise(toast('Deleted', { touchableConfiguration: undo }));
    await pass(500);
    expect(shown()).toEqual(['Deleted']);
    expect(isAtWork()).toBe(true);
  });

  test('the next person finds none of it', async () => {
    simulatedPhone.reset({ signedIn: true });
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    simulatedPhone.screenReader.turn('on');
    render(page());
    raise(toast('Deleted: Greek salad', { touchableConfiguration: undo }));
    // The toast outlasts its 6000 ms here, so it's the change of person that removes it below.
    await pass(10_000);
    expect(shown()).toEqual(['Deleted: Greek salad']);
    void Authentication.setCurrentPersonId('person-theo');
    await pass(1000);
    expect(shown()).toEqual([]);
  });

  test('an action with the keyboard’s focus stays under it, without a screen reader too', async () => {
    simulatedPhone.screenReader.turn('off');
    render(page());
    raise(toast('Added', { touchableConfiguration: seePlan }), toast('Next'));
    await pass(1000);
    act(() => action('See plan')?.focus());
    // Neither the elapsed time nor the waiting toast may take away the link that has the focus.
    await pass(60_000);
    expect(shown()).toEqual(['Added']);

    act(() => action('See plan')?.blur());
    // The stay ran out long ago, so the next toast comes soon after the focus has left.
    await pass(500);
    expect(shown()).toEqual(['Next']);
  });
});

test('a toast whose action opens a sheet does not come back there', async () => {
  const { rerender } = render(page());
  // The action mounts a new outlet, which would show the toast again if it were still first in the
  // queue.
  const onPress = () => rerender(page(['plan']));
  raise(toast('Saved', { touchableConfiguration: { touchableText: 'See plan', onPress } }));

  fireEvent.click(screen.getByRole('button', { name: 'See plan' }));
  await pass(250);
  expect(toastApi.get().toast).toEqual([]);
});

test('what is suppressed is dropped uncounted, and what waits already stays', async () => {
  // This category is suppressed from the start in `toastApi`.
  toastApi.showToast(toast('Sync failed', { toastCategory: 'ui-sync' }));
  expect(toastApi.get().toast).toEqual([]);

  // A queue of its own keeps these suppressions out of the shared one.
  const queue = createToastApi();
  queue.showToast(toast('first one'), { notificationDomain: 'Sleep' });
  // A change replaces the state rather than altering it, so this one still has a single toast at
  // the end.
  const before = queue.get();

  expect(queue.suppressToastByCategory('sleep')).toEqual(new Set(['sleep']));
  queue.showToast(toast('by category'));
  queue.unsupressToastByCategory('sleep');
  queue.suppressToastById('by id');
  queue.showToast(toast('by id'));
  queue.unsuppressToastByID('by id');
  queue.showToast(toast('by id', { text: 'lifted' }));
  await pass(50);

  expect(queue.get().toast.map(({ text }) => text)).toEqual(['first one', 'lifted']);
  expect(before.toast).toHaveLength(1);
  // An accepted toast counts twice: once in total, and once under its sanitized id, as `first one`
  // becomes `first_one`. The two dropped toasts leave nothing.
  expect(simulatedPhone.metrics.list('showToast').map(({ metric }) => metric)).toEqual([
    'Count',
    'first_one.Count',
    'Count',
    'by_id.Count',
  ]);
  expect(logged()).toMatchObject([
    { notificationType: 'TOAST', notificationAction: 'SUBMITTED', notificationDomain: 'Sleep' },
    { notificationAction: 'SUBMITTED' },
  ]);
});

test('a failure is told, but not to somebody else', () => {
  const queue = createToastApi();

  const dropped = new AnswerDroppedError('The person has changed.');
  queue.showToast(toast('dropped', { error: dropped }));
  // The dropped answer is the `cause` of another error here, so the check must follow the chain of
  // causes.
  queue.showToast(toast('dropped too', { error: new Error('Not saved', { cause: dropped }) }));
  queue.showToast(toast('told', { error: new Error('No space left') }));

  expect(queue.get().toast.map(({ text }) => text)).toEqual(['told']);
});
