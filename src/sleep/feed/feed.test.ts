import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { ONE_HOUR_MS, sleep } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const TODAY = '2025-06-13';

/** On a slow machine the card comes after the first deal, and waits behind the pill. */
async function findTitle(title: string): Promise<void> {
  await waitFor(() => {
    const pill = screen.queryByRole('button', { name: 'Updates' });
    if (pill) fireEvent.click(pill);
    expect(screen.queryByTestId('feed-card')?.textContent).toContain(title);
  });
}

test('the card shows that the night is being worked out, then the night, without another sync', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-12' });
  simulatedHealthData.setSleepComputing({ isStopped: true });
  simulatedHealthData.sendNight(MAYA, TODAY);
  await startApplication();
  await findTitle('Working out your night…');
  await screen.findByTestId('circle-processing');

  simulatedHealthData.setSleepComputing({ isStopped: false });
  await findTitle('You slept well');
  await waitFor(() => expect(screen.getByTestId('sleep-score').textContent).toBe('82GOOD'));
});

test('a summary that comes long after the sync brings the card all the same', async () => {
  simulatedPhone.reset({ paired: true });
  // A sync asks for the night more than once.
  const answers = [1, 2, 3, 4, 5].map((nth) =>
    simulatedPhone.steps.stopAfter('SleepSummaryDayQuery', nth),
  );
  await startApplication();
  await waitFor(() =>
    expect(simulatedPhone.log.messages().join()).toContain('Nothing is known of last night'),
  );
  expect(screen.queryByTestId('feed-card')).toBeNull();
  for (const answer of answers) answer.goOn();
  await findTitle('You slept well');
});

test('after midnight the card begins anew', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory(MAYA, { from: `${TODAY}T12:00` });
  await startApplication();
  await findTitle('You slept well');

  act(() => {
    simulatedPhone.appState.set('inactive');
    simulatedPhone.clock.set('2025-06-14T00:01');
    simulatedPhone.appState.set('active');
  });
  await findTitle('No sleep last night yet');
});

test('after a return on the next day the night is asked for at once, and again only when it is worked out; the profile for band and pages', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory(MAYA, { from: `${TODAY}T12:00` });
  await startApplication();
  await findTitle('You slept well');
  const { requests } = simulatedCloud.service('healthData');
  const countOf = (name: string, from = 0) =>
    requests()
      .slice(from)
      .filter(({ body }) => body.includes(name)).length;
  const { sleepSheepManager } = await import('../data/processing');
  await waitFor(() => {
    expect(countOf('DeviceAlgorithmInput')).toBe(1);
    expect(countOf('SleepProcessingQuery')).toBe(1);
    expect(sleepSheepManager.getState()).toMatchObject({ isAsking: false });
  });
  const before = requests().length;

  // Takes longer than all else that the end of a sync waits for.
  simulatedPhone.steps.delay('SleepProcessingQuery', 500);
  simulatedHealthData.setSleepComputing({ isStopped: true });
  act(() => {
    simulatedPhone.appState.set('background');
    simulatedPhone.clock.jump(18 * ONE_HOUR_MS);
    simulatedPhone.appState.set('active');
  });
  await findTitle('Working out your night…');
  expect(countOf('SleepSummaryDayQuery', before)).toBe(1);

  simulatedHealthData.setSleepComputing({ isStopped: false });
  await findTitle('You slept');
  expect(countOf('SleepSummaryDayQuery', before)).toBe(2);
  expect(countOf('QueryProfileInfoForSettings', before)).toBe(2);
});

test('the help with a missing night opens as soon as it is offered', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', 'T1');
  simulatedHealthData.hideHistory(MAYA);
  await startApplication();
  fireEvent.click(await screen.findByText(/^No sleep last night yet/));

  const page = within(await screen.findByTestId('sleep-landing-page'));
  fireEvent.click(await page.findByText('Something wrong?', {}, { interval: 1 }));
  await act(() => sleep(500));
  screen.getByText('Why sleep can be missing');
});

test('in the hub a first device brings a card beside the row', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  const row = await screen.findByTestId('ingress-list-active');
  await within(row).findByText('Sleep');

  const { emitDeviceAddedEvent } = await import('#connectivity/devices');
  const { namespace, identifier } = simulatedPhone.devices.add();
  emitDeviceAddedEvent(namespace, identifier);
  const carousel = await screen.findByTestId('hub-carousel');
  await within(carousel).findByText('You slept well');
  within(row).getByText('Sleep');
});

test('without a band, the hub tells how the bedside device gets a night', async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedPhone.devices.add();
  // Half an hour after midnight, the new day's night is still to come.
  simulatedPhone.clock.set(`${TODAY}T00:30`);
  await startOnEmptyHome();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  await screen.findByText('Sleep next to your bedside device to see your night here.');
});
