import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, getState, RivuzeStoreProvider } from '#core/store';
import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { forgetSlice } from '../../base/forgetSlice';
import { startMovementStore, THEO } from '../../movement.fixtures';
import { AssessmentPager } from './index';
import { assessmentOn } from './scores.fixtures';

const list = ['2019-06-26', '2019-05-29', '2019-05-01', '2019-04-03'].map((day) =>
  assessmentOn(day),
);

/** Resolves or rejects the requests for older assessments. */
let answers: { resolve: () => void; reject: (error: Error) => void }[] = [];

const known = (count: number) =>
  dispatch(getActionCreators().setSessionDataResults(list.slice(0, count)));
const shown = () =>
  getState().braskDomain?.sessionDataResultsState.selectedSessionDataResult?.dayString;
const button = (name: string) => screen.getByRole('button', { name: `${name} assessment` });
const press = async (name: string) => act(async () => void fireEvent.click(button(name)));
const isDisabled = (name: string) => button(name).getAttribute('aria-disabled') === 'true';

beforeEach(async () => {
  await startMovementStore();
  answers = [];
  known(2);
  dispatch(getActionCreators().setSelectedSessionDataResult(list[0]));
});

function show() {
  const fetchOlder = () =>
    new Promise<void>((resolve, reject) => void answers.push({ resolve, reject }));
  return render(
    <RivuzeStoreProvider>
      <AssessmentPager timer="domain_page_assessment_change" fetchOlder={fetchOlder} />
    </RivuzeStoreProvider>,
  );
}

test('the last known one is shown once the ones before it are there', async () => {
  show();
  expect(isDisabled('Next')).toBe(true);
  await press('Previous');
  expect(shown()).toBe('2019-06-26');

  await act(async () => {
    known(4);
    answers[0]?.resolve();
  });
  expect(shown()).toBe('2019-05-29');
  screen.getByText('Wed, May 29, 2019');
  await press('Previous');
  expect(shown()).toBe('2019-05-01');
  await press('Next');
  expect(shown()).toBe('2019-05-29');
});

test('without the network the last known one is shown, and the way back stays open', async () => {
  show();
  await press('Previous');
  await act(async () => answers[0]?.reject(new Error('offline')));
  expect(shown()).toBe('2019-05-29');
  expect(toastApi.get().toast).toMatchObject([{ toastID: 'movement_no_internet' }]);

  await press('Previous');
  await act(async () => {
    known(4);
    answers[1]?.resolve();
  });
  expect(shown()).toBe('2019-05-01');
});

test('what was shown as today is yesterday once midnight has passed', () => {
  const { appState, clock } = simulatedPhone;
  clock.set('2019-06-26T23:00');
  show();
  screen.getByText('Today');
  act(() => {
    appState.set('background');
    clock.set('2019-06-27T00:01');
    appState.set('active');
  });
  screen.getByText('Yesterday');
});

test('a choice that waited changes nothing after a newer one, or for another person', async () => {
  known(3);
  dispatch(getActionCreators().setSelectedSessionDataResult(list[1]));
  const { unmount } = show();
  await press('Previous');
  await press('Next');
  await act(async () => answers[0]?.resolve());
  expect(shown()).toBe('2019-06-26');

  await press('Previous');
  await press('Previous');
  await act(async () => {
    await Authentication.setCurrentPersonId(THEO);
    forgetSlice();
    answers[1]?.resolve();
  });
  expect(shown()).toBeUndefined();
  unmount();
});
