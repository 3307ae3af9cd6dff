/*
 * Tests the loading texts, the rows for body scan and weight, and changing or ending a plan. Most
 * tests begin a simulated plan, render a component and press what a person would see, then check
 * the page in front, the plan's state or the simulated cloud. The injected picker and the phone's
 * network are shared, so the tests that change them put them back at their end.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { getPfpDomain, pfpInjectedFromVbc, type WeightPickerModalProps } from '#fitness-plan';
import { initRivuzeNetwork } from '#platform/utilities';
import { simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { MAYA } from '../../plan.fixtures';
import { MultipleParagraphsWithLoading, PFPEditPlan, TextWithLoading } from '../index';
import { TextWithMiddleDot } from '../texts/TextWithMiddleDot';
import { beginPlan, showPlan } from '../upNext.fixtures';
import { UpNextBodyComponent } from './assessments/UpNextBodyComponent';
import { UpNextMWEComponent } from './assessments/UpNextMWEComponent';

test('a text is a bar until it’s there, and an empty one is a text', () => {
  render(
    <>
      <TextWithLoading>{undefined}</TextWithLoading>
      <TextWithLoading>{''}</TextWithLoading>
      <TextWithMiddleDot numOfTexts={3} texts={['a', 'b']} dotColor="black" />
      {MultipleParagraphsWithLoading({ multiLineText: 'one\ntwo\nthree' })}
    </>,
  );
  // One bar is for `undefined` and one for the third of the three announced texts, of which only
  // two are given. The empty string adds none.
  expect(screen.getAllByTestId('loading-text')).toHaveLength(2);
  // Three texts have two gaps, so the dots follow `numOfTexts` and not the two texts that are
  // there.
  expect(screen.getAllByTestId('middle-dot')).toHaveLength(2);
  screen.getByText('three');
});

// The first three rows go through the three outcomes of `getLabelKey`. The last one expects the
// description, which takes the label's place from "BETA 3" on.
test.each([
  ['BETA 1', false, 'Progress check'],
  ['BETA 2', false, 'Highly recommended'],
  ['BETA 2', true, 'Required'],
  ['BETA 3', true, 'A body scan shows where you stand.'],
] as const)('in %s, in the final week: %s, a body scan is "%s"', async (phase, isLast, label) => {
  await beginPlan(phase);
  const { pageInFront } = await showPlan(() => <UpNextBodyComponent isInFinalWeek={isLast} />);
  screen.getByText(label);
  const cross = screen.queryByRole('button', { name: 'Not now' });
  expect(cross !== null).toBe(phase === 'BETA 1');

  if (cross) fireEvent.click(cross);
  // Without a cross the flag has to stay false, so the one comparison covers all the phases.
  const { displayBodyScanBottomSheetInFitnessPlanPage: isSheetOpen } = getPfpDomain().miscFlags;
  expect(isSheetOpen).toBe(cross !== null);
  // The cross mustn't set off the row's own press as well, which would open the scan.
  expect(pageInFront().name).toBe('Plan');

  fireEvent.click(screen.getByText(label));
  await waitFor(() => expect(pageInFront().name).toBe('TwirlCaptureNavigationWrapper'));
});

test('the weight is entered with the body scan’s picker, once there is one', async () => {
  await beginPlan();
  const done = vi.fn();
  const { rerender } = render(<UpNextMWEComponent onManualWeightEntryComplete={done} />);
  // There is no picker yet, so this press only sets the row's state. The "Save" button below
  // appears without a second press because of it.
  fireEvent.click(screen.getByRole('button', { name: /Enter your weight/ }));

  pfpInjectedFromVbc.WeightPickerModal = ({ visible, onDone }: WeightPickerModalProps) =>
    visible && <button onClick={onDone}>Save</button>;
  // Assigning to the injected object doesn't make React render, so the new picker is only picked
  // up here.
  rerender(<UpNextMWEComponent onManualWeightEntryComplete={done} />);
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(done).toHaveBeenCalledOnce();
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  pfpInjectedFromVbc.WeightPickerModal = null;
});

test('a plan is changed in its intake', async () => {
  await beginPlan();
  const { pageInFront } = await showPlan(PFPEditPlan);
  fireEvent.click(screen.getByText('Change or end my plan'));
  fireEvent.click(await screen.findByText('Change my plan'));
  await waitFor(() => expect(pageInFront()).toMatchObject({ params: { editPlan: true } }));
});

test('a plan ends after a question', async () => {
  await beginPlan();
  await showPlan(PFPEditPlan);
  fireEvent.click(screen.getByText('Change or end my plan'));
  fireEvent.click(await screen.findByText('End my plan'));
  await screen.findByText('End your plan?');
  // Choosing the entry only asks the question. The plan ends with the press on the button of the
  // same name, which is why that one is looked up by its role.
  expect(simulatedRecommendations.plansOf(MAYA)[0]?.endedAs).toBeUndefined();
  fireEvent.click(await screen.findByRole('button', { name: 'End my plan' }));
  await waitFor(() => expect(screen.queryByText('Change or end my plan')).toBeNull());
  expect(simulatedRecommendations.plansOf(MAYA)[0]?.endedAs).toBe('CANCELED');
});

test("a plan that can't be ended for want of a network stays, and the person is told so", async () => {
  initRivuzeNetwork();
  await beginPlan();
  await showPlan(PFPEditPlan);
  fireEvent.click(screen.getByText('Change or end my plan'));
  fireEvent.click(await screen.findByText('End my plan'));
  await screen.findByText('End your plan?');
  // The network goes only after the question is on the screen, so that beginning and showing the
  // plan succeed and just the ending fails.
  act(() => simulatedPhone.network.goOffline());
  fireEvent.click(await screen.findByRole('button', { name: 'End my plan' }));
  await waitFor(() => expect(toastApi.get().toast.at(-1)?.text).toMatch(/^You're offline/));
  // The entry for changing the plan is still there, unlike after a successful end.
  screen.getByText('Change or end my plan');
  act(() => simulatedPhone.network.goOnline());
});
