import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { sleep } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import { setExperimentAdherenceReminderSettings } from '#programs/data';
import { simulatedHealthData, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { FailureBanner } from '#ui/banners';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { load, show } from '../adherence.fixtures';
import { AdherenceCarousel } from '../index';

const STAIRS = 'Did you take the stairs today?';
const WALK = 'Were you active for half an hour?';

const questions = () => screen.queryAllByText(/^(Did|Were) you/).map((text) => text.textContent);
const remindAt = (id: string, reminderHour: number, adherenceReminderEnabled = true) =>
  setExperimentAdherenceReminderSettings(id, {
    adherenceReminderEnabled,
    reminderHour,
    reminderMinute: 0,
  });

let stairs: string;
let walk: string;

// It is Friday, 13 June 2025, 15:00 in Berlin.
beforeEach(async () => {
  await startProgramsStore();
  // Nobody has walked today in this history.
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-13' });
  walk = simulatedPrograms.start(MAYA, 'program-move-every-day');
  stairs = simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  await load();
});

test('programs that ask come first, and one that the catalog lacks has no card', async () => {
  await show(<AdherenceCarousel />);
  expect(questions()).toEqual([STAIRS, WALK]);

  const { 'program-take-the-stairs': _gone, ...others } =
    getLabDomain().activeProgramContentIdsToProgramComponents;
  act(() => dispatch(getActionCreators().updateActiveProgramComponents(others)));
  expect(questions()).toEqual([WALK]);
});

test('a card that was answered goes, unless all are to show', async () => {
  const { unmount } = await show(<AdherenceCarousel />);
  fireEvent.click(screen.getByRole('button', { name: 'No' }));
  await waitFor(() => expect(questions()).toEqual([WALK]));
  unmount();

  await show(<AdherenceCarousel alwaysShowCards />);
  expect(questions()).toEqual([STAIRS, WALK]);
  expect(screen.getByText('Tap today to change your answer.')).toBeDefined();
  expect(screen.queryByRole('button', { name: 'No' })).toBeNull();
});

test.each([
  ['beside a banner that tells of it', true, 0],
  ['on a page that says nothing', false, 1],
])('an answer without a network is told once, %s', async (_, hasBanner, toasts) => {
  const banner = <FailureBanner key="banner" bannerID="old" text="" onTryAgain={() => {}} />;
  await show([hasBanner && banner, <AdherenceCarousel key="carousel" />]);
  act(simulatedPhone.network.goOffline);
  fireEvent.click(screen.getByRole('button', { name: 'No' }));
  await act(() => sleep(1000));
  expect(toastApi.get().toast).toHaveLength(toasts);
  toastApi.pop();
  expect(questions()).toEqual([STAIRS, WALK]);
});

test('a program with numbers for its days is answered on its page', async () => {
  simulatedPrograms.start(MAYA, 'program-eight-glasses-of-water');
  await load();
  await show(<AdherenceCarousel />);
  expect(screen.getByText('Tap to answer.')).toBeDefined();
});

test("a card waits for its reminder's time, and comes by itself", async () => {
  await remindAt(walk, 20);
  await remindAt(stairs, 20, false);
  vi.useFakeTimers();
  await show(<AdherenceCarousel />);
  expect(questions()).toEqual([STAIRS]);

  simulatedPhone.clock.set('2025-06-13T19:59:59');
  simulatedPhone.appState.set('background');
  act(() => simulatedPhone.appState.set('active'));
  expect(questions()).toEqual([STAIRS]);
  act(() => void vi.advanceTimersByTime(1000));
  expect(questions()).toEqual([STAIRS, WALK]);

  // On the next day, the card waits for its time again.
  act(() => void vi.advanceTimersByTime(5 * 60 * 60 * 1000));
  expect(questions()).toEqual([STAIRS]);
});

test('a press opens the program', async () => {
  const { pageInFront } = await show(<AdherenceCarousel />);
  fireEvent.click(screen.getByRole('button', { name: new RegExp(WALK.replace('?', '')) }));
  expect(pageInFront()).toMatchObject({
    name: 'MyLabsExperimentDetailPage',
    params: { catalogExperimentId: 'program-move-every-day', userExperimentId: walk },
  });
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('INTERACTION')).toMatchObject([
      { attributes: { objectName: 'adherence_reminder_card_click', pageId: 'MyLabsProfilePage' } },
    ]),
  );
});
