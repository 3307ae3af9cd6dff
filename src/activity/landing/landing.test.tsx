import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const MAYA = 'person-maya';
/** The first test waits for the page's code to be compiled. */
const SLOW = { timeout: 20_000 };
const WEEK = { initialTimeWindow: { timeGranularity: 'W', referenceTime: '2025-06-13T10:00' } };

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }, SLOW));

async function open(page: string, params?: object) {
  await startApplication();
  await openPage(page, params);
}

test('a day without the band says so, and a row leads to its figure for that day', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-12', until: '2025-06-13' });
  await open('ActivityPage', {
    initialTimeWindow: { timeGranularity: 'D', referenceTime: '2025-06-12T10:00' },
  });

  await screen.findByText(/Your band wasn't worn/, {}, SLOW);
  await press(/^Steps/);
  const details = await screen.findByTestId('activity-biometric-page-steps-layout', {}, SLOW);
  expect(within(details).getByText(/yesterday/i)).toBeDefined();
});

test("without a band no row stays empty, and a workout added by hand is in the week's graph", async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.hideHistory(MAYA);
  simulatedHealthData.putSession(MAYA, {
    id: 'rowing',
    startTime: '2025-06-11T08:00:00.000Z',
    endTime: '2025-06-11T08:30:00.000Z',
    sessionSubtype: 'Rowing',
    creationType: 'Manual',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
  });
  await open('ActivityPage', WEEK);

  await screen.findByRole('img', { name: /Wednesday: 30 points/ }, SLOW);
  expect(screen.getByRole('button', { name: /^Rowing, 30 minutes, 30 pts/ })).toBeDefined();
  expect(screen.queryByRole('button', { name: /^(Steps|Sedentary|Resting)/ })).toBeNull();
});

test('the introduction leads to the activity page, and is done with', async () => {
  simulatedPhone.reset({ paired: true });
  await open('ActivityFTUELandingPage');
  await press(/see my activity/i);

  await screen.findByTestId('activity-landing-page', {}, SLOW);
  await waitFor(
    () => expect(simulatedPhone.storage.get('ACTIVITY_SHOW_FTUE_STORAGE_KEY')).toContain('false'),
    SLOW,
  );
});
