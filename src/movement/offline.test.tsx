import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startApplication } from '#simulator/testing';
import { commonStrings } from '#ui/strings';

import { MAYA } from './movement.fixtures';

const { clock, network, storage } = simulatedPhone;

const newest = () => simulatedMovement.resultsOf(MAYA).find(({ type }) => type === 'VfEvaluation');
const kept = () => storage.get('personRecord:movement.lastAnswer') ?? '';

async function openDomainPage() {
  await openPage('BraskMainPageWrapper', { pageToShow: 'DomainPage' });
  const page = within(await screen.findByTestId('brask-domain-page'));
  await page.findAllByRole('button', { name: /^Play these exercises/ });
  await page.findByText(/of 3 days/);
  await page.findAllByRole('button', { name: /: first steps/ });
  return page;
}

test('after a restart without a network, the card and the page show what they knew, until there is news', async () => {
  simulatedPhone.reset({ onboarded: true });
  clock.set('2025-06-13T12:00');
  simulatedMovement.addAssessments(MAYA, 30);
  simulatedMovement.addCorrectives(MAYA, 6);
  await startApplication();
  await openDomainPage();
  await waitFor(() => expect(kept()).toContain('"workoutSessionDates":'));
  expect(kept().length).toBeLessThan(50_000);
  await waitFor(() => expect(JSON.stringify(storage.entries())).toContain(': first steps'));

  network.goOffline();
  await restartApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  const card = within(await screen.findByTestId('brask-domain-hub-rtue'));
  await card.findByText(String(newest()?.sessionSummary?.totalScore));
  const page = await openDomainPage();
  const failures = () => page.queryAllByText(commonStrings.getString('no_internet_connection'));
  await waitFor(() => expect(failures()).toHaveLength(1));
  expect(page.getAllByRole('button', { name: /^Try again$/i })).toHaveLength(1);

  // The newest result is gone, as if it had been deleted on another phone.
  const gone = newest()?.id ?? '';
  simulatedMovement.changeResult(MAYA, gone, { type: 'VfCorrective' });
  act(() => network.goOnline());
  await waitFor(() => expect(failures()).toEqual([]));
  await waitFor(() => expect(kept()).not.toContain(gone));
  await page.findAllByRole('button', { name: /^Play these exercises/ });
});
