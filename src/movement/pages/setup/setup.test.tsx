/*
 * Runs the set-up pages in a simulated phone and checks where the person ends up. Tests set
 * permissions, network or app state, press buttons by their visible names, and then read the stack
 * of pages. The capture is replaced by a page with one button. Many steps finish asynchronously,
 * so expectations wait for the page or text that shows the step is done.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { usePageHandle } from '#core/navigation';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import type { AssessmentEndCallback } from '../../base/AssessmentOutcome';
import { storedIsDisclaimerAcknowledged } from '../../base/storedValues';
import { startMovementStore } from '../../movement.fixtures';
import BraskCaptureTimeoutPage from './BraskCaptureTimeoutPage';
import BraskSetupPage from './BraskSetupPage';
import MissingPermissionsPage from './MissingPermissionsPage';

const { appState, network, permissions, platform, systemBack } = simulatedPhone;

/**
 * Pops two pages because the time-out page lies on the set-up page, so leaving it ends at Home.
 */
const assessmentEndCallback = vi.fn<AssessmentEndCallback>(({ navigation }) => navigation.pop(2));

/** A stand-in for the capture, which leads back in the same way. */
function Capture() {
  const page = usePageHandle();
  // firstTimeUser is true here but false in openSetup, so the opening card seen after a failure
  // shows that the new parameters have arrived.
  const params = { firstTimeUser: true, assessmentEndCallback, serverErrorModal: true };
  return <button onClick={() => page.popTo('BraskSetupPage', params)}>Fail</button>;
}

/**
 * The keys are the names that the pages navigate to, so they have to match those exactly.
 */
const PAGES = {
  BraskSetupPage: { screen: BraskSetupPage },
  BraskCapturePage: { screen: Capture },
  BraskCaptureTimeoutPage: { screen: BraskCaptureTimeoutPage },
  MissingPermissionsPage: { screen: MissingPermissionsPage },
};

/**
 * The pages beneath are listed from the bottom up, the order in which pageNames returns them.
 */
const open = (name: keyof typeof PAGES, params: object, beneath: string[]) =>
  renderPages(PAGES, name, { assessmentEndCallback, ...params }, { beneath, keepsStore: true });
const openSetup = () => open('BraskSetupPage', { firstTimeUser: false }, ['Home']);

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const pressTwice = (name: string) => {
  // Looked up once, so that the second click hits the same button even if the first has already
  // changed the page.
  const button = screen.getByRole('button', { name });
  fireEvent.click(button);
  fireEvent.click(button);
};
/**
 * Waits for the new title, as the next press would otherwise hit the card that is still shown.
 */
const next = async (title: string) => {
  press("I'm ready");
  await screen.findByText(title);
};

beforeEach(async () => {
  await startMovementStore();
  // Accepted by default, so that only the test about the disclaimer meets its sheet.
  await storedIsDisclaimerAcknowledged.write(true);
  // Forgets the calls but keeps the implementation, which still has to pop the pages.
  assessmentEndCallback.mockClear();
});

test('the tutorial leads to the camera, and past its own card whoever has allowed that', async () => {
  const { pageInFront } = await openSetup();
  await next('We need your camera');
  await next('Show your neck and joints');
  await next('Make some room');
  await next('Turn up the sound');
  await next('Place your phone');
  await next('Now level your phone');
  // The last card offers nothing to skip.
  expect(screen.queryByText('Skip the tips')).toBeNull();

  // Has to be set before the press, which is what asks for the camera.
  permissions.prompt.answerAutomatically('granted');
  pressTwice("I'm ready");
  await waitFor(() =>
    expect(pageInFront()).toEqual({
      name: 'BraskCapturePage',
      params: { showInstructions: true, assessmentEndCallback },
    }),
  );

  // The service couldn't read an exercise, so the page below starts over and says so.
  press('Fail');
  await screen.findByText("We couldn't read your exercises");
  press('Ok');
  expect(pageInFront().name).toBe('BraskSetupPage');
  screen.getByText('See how you move');
  // The camera is allowed by now, so the card about it is passed over and the one about hair
  // follows the opening.
  await next('Show your neck and joints');
});

test.each([
  ['Skip the tips', true],
  ['Skip introductions too', false],
])('"%s" starts at once, and only once', async (name, showInstructions) => {
  permissions.set('camera', 'granted');
  const { pageNames, pageInFront } = await openSetup();
  pressTwice(name);
  await waitFor(() => expect(pageInFront().params).toMatchObject({ showInstructions }));
  // A second capture page here would mean that the second click had started another attempt.
  expect(pageNames()).toEqual(['Home', 'BraskSetupPage', 'BraskCapturePage']);
});

test('nobody is filmed who has not been told for whom it may be too much, and they are told once', async () => {
  permissions.set('camera', 'granted');
  await storedIsDisclaimerAcknowledged.write(false);
  const { pageInFront, unmount } = await openSetup();
  press('Skip the tips');
  await screen.findByText('Before you start');
  expect(pageInFront().name).toBe('BraskSetupPage');
  press('I understand');
  await waitFor(() => expect(pageInFront().name).toBe('BraskCapturePage'));
  // Takes the first pages out of the document, so that the queries below find only the new ones.
  unmount();

  const again = await openSetup();
  press('Skip the tips');
  await waitFor(() => expect(again.pageInFront().name).toBe('BraskCapturePage'));
});

test.each(['android', 'ios'] as const)(
  'on %s, who refuses the camera allows it in the settings, and is back at the tutorial',
  async (system) => {
    platform.set(system);
    const { pageInFront } = await openSetup();
    press('Skip the tips');
    await waitFor(() => expect(permissions.prompt.isOpen()).toBe(true));
    permissions.prompt.answer('never_ask_again');
    await screen.findByText("Your camera isn't available");
    press('Open settings');
    // Comes before the app turns active, because the page reads the permission at that change and
    // doesn't look again by itself.
    permissions.set('camera', 'granted');
    act(() => appState.set('active'));
    await waitFor(() => expect(pageInFront().name).toBe('BraskSetupPage'));
  },
);

test('an answer that comes after the person has left opens nothing', async () => {
  const { pageNames } = await openSetup();
  press('Skip the tips');
  await waitFor(() => expect(permissions.prompt.isOpen()).toBe(true));
  press('Close');
  await waitFor(() => expect(pageNames()).toEqual(['Home']));
  permissions.prompt.answer('granted');
  // Gives the late answer time to take effect. Waiting for the expectation instead would prove
  // nothing, as it holds from the start.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(pageNames()).toEqual(['Home']);
});

test('nobody starts without a network, and is told if it is still missing', async () => {
  permissions.set('camera', 'granted');
  network.goOffline();
  const { pageInFront } = await openSetup();
  press('Skip the tips');
  await screen.findByText("You're offline");
  press('Try again');
  // The first attempt opens the sheet with "Try again"; the second one, still offline, leads to
  // the toast.
  await waitFor(() =>
    expect(toastApi.get().toast.map(({ toastID }) => toastID)).toEqual(['movement_no_internet']),
  );
  expect(pageInFront().name).toBe('BraskSetupPage');
});

test('after a time-out the person tries again, or ends where they came from', async () => {
  const openTimeout = () =>
    open('BraskCaptureTimeoutPage', { showInstructions: false }, ['Home', 'BraskSetupPage']);
  const { pageNames, pageInFront, unmount } = await openTimeout();
  pressTwice('Try again');
  await waitFor(() => expect(pageInFront().params).toMatchObject({ showInstructions: false }));
  // The capture has taken the place of the time-out page, which is no longer in the stack.
  expect(pageNames()).toEqual(['Home', 'BraskSetupPage', 'BraskCapturePage']);
  unmount();

  for (const leave of [() => press('Do it later'), () => press('Close'), systemBack.press]) {
    // beforeEach runs once for the whole test, so calls from the previous way of leaving have to
    // be cleared here.
    assessmentEndCallback.mockClear();
    const page = await openTimeout();
    // Leaves twice within one act, as a hasty person might, and the callback may still be called
    // only once.
    act(() => {
      leave();
      leave();
    });
    await waitFor(() => expect(page.pageNames()).toEqual(['Home']));
    expect(assessmentEndCallback).toHaveBeenCalledExactlyOnceWith({
      status: 'canceled',
      navigation: expect.anything(),
    });
    page.unmount();
  }
});
