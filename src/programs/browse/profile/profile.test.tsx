import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedProgramCatalog, simulatedPrograms } from '#simulator/cloud';
import { renderPages } from '#simulator/testing';

import { myLabsManifest } from '../../manifest';
import { MAYA, startProgramsStore } from '../../programs.fixtures';

const programs = simulatedCloud.service('programs');
const catalog = simulatedCloud.service('programCatalog');

const open = () =>
  renderPages(myLabsManifest.pages, 'MyLabsProfilePage', undefined, { keepsStore: true });
const findHeading = (name: string) => screen.findByRole('heading', { name });

beforeEach(startProgramsStore);

test('who follows nothing is led to the catalog', async () => {
  const { pageInFront } = await open();
  fireEvent.click(await screen.findByTestId('find-a-workshop-link'));
  await waitFor(() => expect(pageInFront().name).toBe('MyLabsBrowsePageWrapper'));
});

test('programs that run stand above the results of earlier ones', async () => {
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  simulatedPrograms.addCompleted(MAYA, 'program-a-cool-bedroom', { kept: 'every day' });
  simulatedPrograms.addCompleted(MAYA, 'program-say-thank-you', { kept: 'few days' });
  const { pageInFront } = await open();

  await findHeading('In progress');
  await screen.findByText('Did you take the stairs today?');
  expect(screen.queryByTestId('find-a-workshop-link')).toBeNull();
  await findHeading('Goal reached');
  await findHeading('More results');
  fireEvent.click(await screen.findByText('Say thank you'));
  await waitFor(() => expect(pageInFront().name).toBe('RiDezResultsPage'));
});

test('a program that the catalog has withdrawn can be ended from here', async () => {
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  simulatedProgramCatalog.withdraw('program-take-the-stairs');
  await open();
  fireEvent.click(await screen.findByText('No longer offered'));
  expect(screen.queryByTestId('find-a-workshop-link')).toBeNull();

  fireEvent.click(await screen.findByRole('button', { name: 'Cancel program' }));
  const sheet = within(await screen.findByRole('dialog'));
  fireEvent.click(await sheet.findByRole('button', { name: 'Cancel program' }));
  await screen.findByTestId('find-a-workshop-link');
  expect(simulatedPrograms.programsOf(MAYA)).toMatchObject([{ status: 'CANCELLED' }]);
});

test.each([
  ['programs', programs],
  ['catalog', catalog],
])('while the %s service fails, nobody is told that they follow nothing', async (_, service) => {
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  service.refuse(503);
  await open();
  const tryAgain = await screen.findByRole('button', { name: /try again/i });
  expect(screen.queryByTestId('find-a-workshop-link')).toBeNull();

  service.recover();
  fireEvent.click(tryAgain);
  await screen.findByText('Did you take the stairs today?');
  expect(screen.queryByRole('button', { name: /try again/i })).toBeNull();
});
