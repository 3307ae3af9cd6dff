import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { StrictMode } from 'react';
import { Modal } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { AnswerDroppedError } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import {
  createToastApi,
  RivuzeToastContextProvider,
  type Toast,
  toastApi,
  ToastOutlet,
} from '#ui/toasts';

beforeEach(() => {
  vi.useFakeTimers();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

function toast(text: string, rest: Partial<Toast> = {}): Toast {
  return { toastID: text, toastCategory: 'sleep', toastType: 'default', text, ...rest };
}

const raise = (...toasts: Toast[]) => act(() => toasts.forEach((one) => toastApi.showToast(one)));
const shown = () => screen.queryAllByRole('status').map((bar) => bar.getAttribute('aria-label'));
const logged = () =>
  simulatedPhone.analytics.events('notification').map(({ attributes }) => attributes);

async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 50) {
    await act(() => vi.advanceTimersByTimeAsync(50));
  }
}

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
  const saved = toast('Saved');
  raise(saved);
  await pass(10_000);
  render(page());
  raise(saved, toast('NO INTERNET'));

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
  await pass(5500);

  const link = screen.getByRole('button', { name: 'See plan' });
  fireEvent.click(link);
  fireEvent.click(link);
  await pass(250);

  expect(onPress).toHaveBeenCalledOnce();
  expect(shown()).toEqual(['Next']);
  expect(logged().slice(2)).toMatchObject([{ notificationAction: 'PRESSED', ...analyticsProps }]);
});

test('the newest sheet shows the toast, which keeps its time and is spoken once', async () => {
  const { rerender } = render(page());
  raise(toast('Saved'));

  for (const sheets of [['first'], ['first', 'second'], ['first']]) {
    await pass(1000);
    rerender(page(sheets));
    expect(screen.getAllByText('Saved')).toHaveLength(1);
    within(screen.getByTestId(sheets.at(-1) ?? '')).getByText('Saved');
  }

  rerender(page());
  await pass(1000);
  expect(shown()).toEqual(['Saved']);
  await pass(250);
  expect(shown()).toEqual([]);
  expect(simulatedPhone.screenReader.announcements()).toEqual(['Saved']);
});

test('a toast whose action opens a sheet does not come back there', async () => {
  const { rerender } = render(page());
  const onPress = () => rerender(page(['plan']));
  raise(toast('Saved', { touchableConfiguration: { touchableText: 'See plan', onPress } }));

  fireEvent.click(screen.getByRole('button', { name: 'See plan' }));
  await pass(250);
  expect(toastApi.get().toast).toEqual([]);
});

test('what is suppressed is dropped uncounted, and what waits already stays', async () => {
  toastApi.showToast(toast('Sync failed', { toastCategory: 'ui-sync' }));
  expect(toastApi.get().toast).toEqual([]);

  const queue = createToastApi();
  queue.showToast(toast('first one'), { notificationDomain: 'Sleep' });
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
  queue.showToast(toast('dropped too', { error: new Error('Not saved', { cause: dropped }) }));
  queue.showToast(toast('told', { error: new Error('No space left') }));

  expect(queue.get().toast.map(({ text }) => text)).toEqual(['told']);
});
