/*
 * Runs the changing and deleting of a workout against a simulated service, from the press of a
 * button to the stored session. A small page joins the overview with useSessionChanges, and open
 * puts a run into the service and shows that page above another one. The tests then disturb the
 * service, the network, the clock or the signed-in person, and compare what is stored, what the
 * page says and which pages are left. The caches and toasts outlive a test, so they are emptied
 * before the next one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';

import { keepWorkout, sendKeptWorkouts } from '#activity';
import { ActivityWorkoutDataSilo } from '#activity/data';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

import { ActivitySessionOverview, useSessionChanges } from '../index';

const MAYA = 'person-maya';
const service = simulatedCloud.service('healthData');
const stored = () => simulatedHealthData.sessionsOf(MAYA);
/**
 * The kinds of writes that the service has got for the run. An empty list proves that nothing was
 * sent.
 */
const writes = () =>
  simulatedHealthData.sessionWritesOf(MAYA, 'run').map(({ operation }) => operation);
/**
 * Waits for the control to appear, so a step can follow one that still changes the page.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));

const RUN_REQUEST = { sessionId: 'run' };

function Workout() {
  const { data } = ActivityWorkoutDataSilo.use(RUN_REQUEST);
  // The old data stay while the workout is reloaded, as on its page.
  const last = data ?? ActivityWorkoutDataSilo.getCachedData(RUN_REQUEST);
  const session = last?.data?.session ?? null;
  // The hook has to run before the early return, as React needs the same hooks in each render. It
  // takes null for a session that isn't loaded.
  const changes = useSessionChanges(session);
  if (!session) return null;

  return (
    <>
      <ActivitySessionOverview
        session={session}
        onActivityTypeUpdate={changes.onActivityTypeUpdate}
      />
      <button onClick={changes.toggleDeleteActivityModalVisible}>Delete workout</button>
      {changes.isSavingToTELVO && <progress />}
      {changes.renderDeleteActivityBottomSheet()}
    </>
  );
}

/**
 * The end has half a second on purpose of the comparison below: a change of type must not round
 * it.
 */
const RUN = {
  id: 'run',
  startTime: '2025-06-13T08:00:00.000Z',
  endTime: '2025-06-13T08:47:30.500Z',
  sessionSubtype: 'Running' as const,
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze' as const, identifier: '' },
};

/**
 * Waits for the heading, so the session is loaded when a test goes on. The page beneath is where a
 * deletion leads back to.
 */
async function open(run: Partial<typeof RUN> = {}) {
  simulatedHealthData.putSession(MAYA, { ...RUN, ...run, creationType: 'Automatic' });
  const stack = await renderPages({ Workout: { screen: Workout } }, 'Workout', undefined, {
    beneath: ['Carousel'],
    providers: [RivuzeToastContextProvider],
  });
  await screen.findByRole('heading', { name: 'Running' });
  return stack;
}

async function choose(type: string) {
  await press(/Change it$/);
  await press(type, 'radio');
}

/**
 * The first press opens the question and the second one confirms it. A string has to match the
 * whole name, so 'Delete' doesn't find 'Delete workout'.
 */
async function deleteIt() {
  await press('Delete workout');
  await press('Delete');
}

/**
 * The progress bar stands for a change under way. With none under way this passes at once, so it
 * has to come after the choice.
 */
const saved = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

// The session cache and the toasts live outside the rendered page. What one test left there would
// otherwise show up in the next.
beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  await Authentication.invalidateTokenCache();
  ActivityWorkoutDataSilo.clearCache();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});
// Runs after a failed test too, so a delay or a lost network doesn't reach the next one.
afterEach(() => {
  service.recover();
  simulatedPhone.network.goOnline();
});

test('a second change waits for the first, and goes out with the new version', async () => {
  await open();
  // The delay keeps the first change under way while the second is chosen. Version 3 at the end
  // shows that both were stored, one after the other.
  service.delay(200);
  await choose('Yoga');
  await choose('Rowing');

  await screen.findByRole('heading', { name: 'Rowing' });
  await saved();
  expect(stored()).toMatchObject([
    { sessionSubtype: 'Rowing', version: '3', endTime: '2025-06-13T08:47:30.500Z' },
  ]);
  expect(screen.queryByText(/We couldn't/)).toBeNull();
});

// Local and UTC dates are made to differ, or nearly so. 22:30 UTC is 23:30 in winter, but the
// summer offset of 2 would make it 00:30 on the next day. Midnight UTC on 11 June is 20:00 on 10
// June in New York.
test.each([
  ['in winter', { startTime: '2025-01-10T22:30:00.000Z', localTimeOffset: 1 }],
  ['in New York', { startTime: '2025-06-11T00:00:00.000Z', localTimeOffset: -4 }],
])('an evening run %s stays on its day when its type changes', async (_, run) => {
  // The run lasts 59 seconds, so it ends on the local day on which it starts.
  await open({ ...run, endTime: run.startTime.replace(':00.000', ':59.000') });
  await choose('Yoga');
  await screen.findByRole('heading', { name: 'Yoga' });
  await saved();
  expect(stored()).toMatchObject([{ ...run, sessionSubtype: 'Yoga' }]);
});

test('the type that it has already sends nothing', async () => {
  await open();
  await choose('Running');
  await saved();
  expect(writes()).toEqual([]);
});

test('a change without a network says so, and works once there is one', async () => {
  await open();
  simulatedPhone.network.goOffline();
  await choose('Yoga');
  await screen.findByText("We couldn't save your changes. Check your connection and try again.");
  // The failed change has to be over before the network returns, so that the second choice is a
  // new try.
  await saved();

  simulatedPhone.network.goOnline();
  await choose('Yoga');
  await screen.findByRole('heading', { name: 'Yoga' });
});

test('after another phone has changed it, the page shows that, and the next try works', async () => {
  await open();
  // The page still holds the old session here. The failed try makes it load the new one, on which
  // the second try builds.
  simulatedHealthData.changeSession(MAYA, 'run', { sessionSubtype: 'Hiking' });
  await choose('Yoga');
  await screen.findByText("We couldn't save your changes. Please try again.");
  await screen.findByRole('heading', { name: 'Hiking' });

  await choose('Yoga');
  await screen.findByRole('heading', { name: 'Yoga' });
});

test('deletion asks first, then leaves the page and says that it is done', async () => {
  const { pageNames } = await open();
  await press('Delete workout');
  await press('Keep it');
  expect(writes()).toEqual([]);

  await deleteIt();
  await screen.findByText('The workout is deleted.');
  expect(stored()).toEqual([]);
  expect(pageNames()).toEqual(['Carousel']);
});

// In the second case the service does delete the workout, and just its answer doesn't arrive. Both
// ways the workout is gone, which is what the person wanted.
test.each([
  ['another phone has deleted it', () => simulatedHealthData.deleteSession(MAYA, 'run')],
  ['the answer is lost', () => service.loseAnswer(1)],
])('a workout that is gone counts as deleted: %s', async (_, prepare) => {
  const { pageNames } = await open();
  prepare();
  await deleteIt();

  await screen.findByText('The workout is deleted.');
  expect([stored(), pageNames()]).toEqual([[], ['Carousel']]);
});

test('a failed deletion keeps the page', async () => {
  const { pageNames } = await open();
  // An answer with errors and no data leaves the session stored, so the page must stay as well.
  simulatedHealthData.answerNextWith('ManualDeleteActivitySession', {
    data: null,
    errors: [{ message: 'Try later' }],
  });
  await deleteIt();
  await screen.findByText("We couldn't delete your workout. Please try again.");
  expect([stored().length, pageNames()]).toEqual([1, ['Carousel', 'Workout']]);
});

/** Presses a button twice, before the first press has changed the page. */
async function pressTwice(name: string) {
  const button = await screen.findByRole('button', { name });
  // Both clicks happen within one act, so the second one meets the page as it was before the
  // first.
  act(() => {
    button.click();
    button.click();
  });
}

test('a workout that is deleted while its end still waits does not come back', async () => {
  simulatedPhone.network.goOffline();
  await keepWorkout(RUN);
  simulatedPhone.network.goOnline();
  await open();
  await deleteIt();
  await screen.findByText('The workout is deleted.');

  // The next workout proves that the kept ones are really sent. Without it, an empty list could
  // also mean that nothing went out.
  await keepWorkout({ ...RUN, id: 'next' });
  await sendKeptWorkouts();
  expect(stored()).toMatchObject([{ id: 'next' }]);
});

test('a second press at once changes nothing', async () => {
  await open();
  await pressTwice('Delete workout');
  await pressTwice('Delete');
  await screen.findByText('The workout is deleted.');
  expect(writes()).toEqual(['delete']);
});

test('a change whose answer is lost is no failed one', async () => {
  await open();
  service.loseAnswer(1);
  await choose('Yoga');
  await screen.findByRole('heading', { name: 'Yoga' });
  await saved();
  expect(stored()).toMatchObject([{ sessionSubtype: 'Yoga' }]);
  expect(screen.queryByText(/We couldn't/)).toBeNull();
});

test('whoever comes next hears nothing of a deletion', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { pageNames } = await open();
  service.delay(200);
  await deleteIt();
  // The person changes while the deletion is still on its way.
  await act(() => Authentication.setCurrentPersonId('person-theo'));
  // The absence of a message can't be awaited, so this waits well beyond the delay of 200
  // milliseconds. The pattern fits the messages of success and failure, but not the button, which
  // has a capital D.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(screen.queryByText(/delete/)).toBeNull();
  expect(pageNames()).toEqual(['Carousel', 'Workout']);
});

test('a workout of today is one of yesterday after midnight', async () => {
  await open();
  screen.getByText(/^Today/);
  // The clock moves while the app is in the background, and the return to the front is what lets
  // the page notice the new day.
  act(() => {
    simulatedPhone.appState.set('background');
    simulatedPhone.clock.set('2025-06-14T07:00');
    simulatedPhone.appState.set('active');
  });
  screen.getByText(/^Yesterday/);
});
