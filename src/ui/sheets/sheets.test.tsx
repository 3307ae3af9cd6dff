import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { createRef, type ReactNode, StrictMode, useState } from 'react';
import { Button, Keyboard, Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { simulatedPhone } from '#simulator/phone';
import {
  getBaseModalHorizontalPadding,
  RivuzeBottomSheet,
  RivuzeBottomSheetContent,
  type RivuzeBottomSheetHandle,
  RivuzeErrorModal,
  RivuzeFullScreenModal,
  RivuzeInvalidInputErrorModal,
  RivuzeNotificationSettingsBottomSheet,
} from '#ui/sheets';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

import { touch } from '../touch.fixtures';
import type { RivuzeBottomSheetProps } from './card/RivuzeBottomSheet';

beforeEach(() => void vi.useFakeTimers());
afterEach(cleanup);

async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 10) {
    await act(() => vi.advanceTimersByTimeAsync(10));
  }
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const buttons = () => screen.queryAllByRole('button').map((one) => one.getAttribute('aria-label'));
const shown = () => screen.queryAllByRole('heading').map((title) => title.textContent);

/** The page toggles this sheet, so a second report of the same close would open it again. */
function ToggledSheet(props: Partial<RivuzeBottomSheetProps>) {
  const [visible, setVisible] = useState(true);
  return (
    <RivuzeBottomSheet
      title="Devices"
      visible={visible}
      onCloseTouch={() => setVisible(!visible)}
      {...props}
    />
  );
}

const waysOut = {
  'the cross': () => screen.queryAllByRole('button', { name: 'Close' }).map(fireEvent.click),
  'a touch beside it': () => fireEvent.click(screen.getByTestId('bottom-sheet-backdrop')),
  'the back button': () => act(() => simulatedPhone.systemBack.press()),
  Escape: () => fireEvent.keyDown(document, { key: 'Escape' }),
};

describe.each(Object.entries(waysOut))('%s', (_, leave) => {
  test('closes a sheet once, and it slides out before it is gone', async () => {
    render(<ToggledSheet />);
    leave();
    await pass(200);
    leave();
    expect(shown()).toEqual(['Devices']);

    await pass(100);
    expect(shown()).toEqual([]);
  });

  test('leaves one that must be answered', async () => {
    render(<ToggledSheet dismissible={false} />);
    leave();
    await pass(500);

    expect(screen.getByRole('dialog', { name: 'Devices' })).toBeDefined();
    expect(simulatedPhone.appState.current()).toBe('active');
  });
});

test('what has only just come under a finger, or is on its way out, takes no touch', async () => {
  const [save, close] = [vi.fn(), vi.fn()];
  const sheet = (visible: boolean) => (
    <RivuzeBottomSheet title="Devices" visible={visible} onCloseTouch={close}>
      <Button title="Save" onPress={save} />
    </RivuzeBottomSheet>
  );
  const { rerender } = render(sheet(true));
  function touchAll() {
    touch(screen.getByRole('button', { name: 'Save' }));
    touch(screen.getByTestId('bottom-sheet-backdrop'));
    return [save.mock.calls.length, close.mock.calls.length];
  }

  await pass(200);
  expect(touchAll()).toEqual([0, 0]);
  await pass(200);
  expect(touchAll()).toEqual([1, 1]);
  rerender(sheet(false));
  expect(touchAll()).toEqual([1, 1]);
});

/** Its state exists only as long as the window's content. */
function Form({ save }: { save: () => Promise<void> }) {
  const [hour, setHour] = useState(7);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <>
      <Text role="heading">{hour} o’clock</Text>
      <Button title="Later" onPress={() => setHour(hour + 1)} />
      <Button title="Save" onPress={() => void save().catch(() => setHasFailed(true))} />
      <RivuzeBottomSheet title="Not saved" visible={hasFailed} />
    </>
  );
}

test.each(['android', 'ios'] as const)(
  'on %s a form goes when a link covers its page, and comes back as it was, with what has failed',
  async (platform) => {
    simulatedPhone.platform.set(platform);
    let fail = () => {};
    const save = () => new Promise<void>((_, reject) => (fail = reject));
    const form = (isOpen: boolean, isInFront: boolean) => (
      <PageFocusContext value={isInFront}>
        <RivuzeFullScreenModal visible={isOpen}>
          <Form save={save} />
        </RivuzeFullScreenModal>
      </PageFocusContext>
    );
    const { rerender } = render(form(true, true));
    async function show(isOpen: boolean, isInFront: boolean, milliseconds = 1000) {
      rerender(form(isOpen, isInFront));
      await pass(milliseconds);
      return shown();
    }
    await pass(100);
    press('Later');
    press('Save');

    expect(await show(true, false)).toEqual([]);
    fail();
    await pass(100);
    expect([shown(), screen.queryByRole('dialog')]).toEqual([[], null]);
    waysOut['the back button']();
    expect(simulatedPhone.appState.current()).toBe('background');
    act(() => simulatedPhone.appState.set('active'));

    // The form's window comes back first. Otherwise, it would cover the message that belongs to it.
    expect(await show(true, true, 200)).toEqual(['8 o’clock']);
    expect(await show(true, true)).toEqual(['8 o’clock', 'Not saved']);
    await show(false, true);
    expect(await show(true, true)).toEqual(['7 o’clock']);
  },
);

test('its page closes it through the reference, and the keyboard goes with it', async () => {
  const dismissKeyboard = vi.spyOn(Keyboard, 'dismiss');
  const sheet = createRef<RivuzeBottomSheetHandle>();
  render(<ToggledSheet ref={sheet} dismissible={false} dismissKeyBoardOnClose />);
  expect(dismissKeyboard).not.toHaveBeenCalled();

  act(() => sheet.current?.handleClose());
  await pass(300);

  expect(shown()).toEqual([]);
  expect(dismissKeyboard).toHaveBeenCalledOnce();
});

test('a toast shows in the open sheet, and on the page again afterwards', async () => {
  render(
    <RivuzeToastContextProvider>
      <ToggledSheet />
    </RivuzeToastContextProvider>,
  );
  act(() =>
    toastApi.showToast({ toastID: 'a', toastCategory: 'b', toastType: 'default', text: 'Saved' }),
  );
  expect(within(screen.getByRole('dialog')).getByText('Saved')).toBeDefined();

  press('Close');
  await pass(300);
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  act(() => toastApi.pop());
});

describe('several sheets', () => {
  const page = (...open: string[]) => (
    <StrictMode>
      {['A', 'B', 'C'].map((name) => (
        <RivuzeBottomSheet key={name} title={name} visible={open.includes(name)} />
      ))}
    </StrictMode>
  );

  async function openOn(platform: 'android' | 'ios', content: ReactNode) {
    simulatedPhone.platform.set(platform);
    const { rerender } = render(content);
    await pass(400);
    return rerender;
  }

  test.each([
    { platform: 'android', meanwhile: ['A', 'B'] },
    { platform: 'ios', meanwhile: ['A'] },
  ] as const)('on $platform one opens while another closes', async ({ platform, meanwhile }) => {
    const rerender = await openOn(platform, page('A'));
    rerender(page('B'));
    await pass(200);
    expect(shown()).toEqual(meanwhile);

    await pass(200);
    expect(shown()).toEqual(['B']);
  });

  test('one that is hidden while it waits never shows, and holds nobody up', async () => {
    const rerender = await openOn('ios', page('A', 'B', 'C'));
    expect(shown()).toEqual(['A']);

    rerender(page('C'));
    await pass(400);
    expect(shown()).toEqual(['C']);
  });

  test('one that is shown again on its way out stays', async () => {
    const rerender = await openOn('ios', page('A'));
    rerender(page('B'));
    await pass(200);
    rerender(page('A', 'B'));
    await pass(1000);

    expect(shown()).toEqual(['A']);
  });

  test('one that goes with its page makes way', async () => {
    const rerender = await openOn('ios', <ToggledSheet />);
    rerender(page('B'));
    await pass(100);

    expect(shown()).toEqual(['B']);
  });

  test('one inside a full-screen modal lies over it, and takes the back button first', async () => {
    const closeModal = vi.fn();
    await openOn(
      'ios',
      <RivuzeFullScreenModal visible title="Add a workout" onCloseTouch={closeModal}>
        <ToggledSheet />
      </RivuzeFullScreenModal>,
    );
    expect(shown()).toContain('Devices');

    waysOut['the back button']();
    await pass(300);
    expect(shown()).not.toContain('Devices');
    expect(closeModal).not.toHaveBeenCalled();

    press('Close');
    expect(closeModal).toHaveBeenCalledOnce();
  });
});

test.each([
  {
    given: ['handleRetry', 'handleCancel', 'handleAccept'],
    offered: { 'Try again': 'handleRetry', Cancel: 'handleCancel' },
  },
  { given: ['handleRetry', 'handleAccept'], offered: { 'Try again': 'handleRetry' } },
  { given: ['handleCancel', 'handleAccept'], offered: { Ok: 'handleAccept' } },
  { given: ['handleCancel'], offered: {} },
])('an error sheet with $given', ({ given, offered }) => {
  const called: string[] = [];
  const handlers = Object.fromEntries(given.map((name) => [name, () => called.push(name)]));
  render(<RivuzeErrorModal visible handleClose={() => called.push('close')} {...handlers} />);

  expect(buttons()).toEqual(['Close', ...Object.keys(offered)]);
  screen.getAllByRole('button').forEach((button) => fireEvent.click(button));
  expect(called).toEqual(['close', ...Object.values(offered)]);
});

test('the only button of an input error closes it', () => {
  const close = vi.fn();
  render(<RivuzeInvalidInputErrorModal visible title="Too heavy" handleClose={close} />);
  fireEvent.click(screen.getByTestId('buttonAcceptButton'));

  expect(close).toHaveBeenCalledOnce();
});

test('an empty link text draws no link', () => {
  render(
    <RivuzeBottomSheetContent
      visible
      headline="Done"
      ctaButtonText="Got it"
      ctaButtonOnPress={() => {}}
      linkButtonText=""
    />,
  );
  expect(buttons()).toEqual(['Close', 'Got it']);
});

test.each([
  { button: 'Go to settings', appState: 'background' },
  { button: 'Cancel', appState: 'active' },
  { button: 'Close', appState: 'active' },
])('"$button" dismisses the notification sheet', async ({ button, appState }) => {
  const dismiss = vi.fn();
  render(<RivuzeNotificationSettingsBottomSheet isVisible onDismissModal={dismiss} />);
  press(button);
  await pass(50);

  expect(dismiss).toHaveBeenCalledOnce();
  expect(simulatedPhone.appState.current()).toBe(appState);
});

test('an unknown kind of modal has no padding to undo', () => {
  expect(['normal', 'overflow', 'other'].map(getBaseModalHorizontalPadding)).toEqual([8, 24, 0]);
});
