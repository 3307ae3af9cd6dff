import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { myLabsManifest } from '#manifest/programs';
import { getLabDomain } from '#programs/base';
import { completedExperimentsDao, loadDao } from '#programs/data';
import { simulatedCloud, simulatedProgramCatalog, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore } from '../programs.fixtures';

const STAIRS = 'program-take-the-stairs';
const STRONG = 'program-three-strong-days';
const programs = simulatedCloud.service('programs');
const catalog = simulatedCloud.service('programCatalog');
const media = simulatedCloud.service('mediaMetadata');
const { analytics, metrics, steps } = simulatedPhone;

const open = (experimentInstanceId: string) =>
  renderPages(
    myLabsManifest.pages,
    'RiDezResultsPage',
    { experimentInstanceId },
    { keepsStore: true },
  );
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
const celebration = () => screen.queryByTestId('celebration-bottom-sheet');
const answers = () => screen.queryByTestId('adherence-bottom-sheet');
const sheetsShown = () =>
  analytics.events().flatMap(({ name }) => (/bottomsheet_shown/.test(name) ? [name] : []));
const letItRest = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));

beforeEach(startProgramsStore);

test('a goal that was reached is celebrated once, and the figures follow', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STAIRS);
  const { unmount } = await open(id);
  await press('See what changed');
  await waitFor(() => expect(celebration()).toBeNull());
  const card = await screen.findByTestId('result-metrics-card');
  within(card).getByText('Steps');
  within(card).getByText('Before');
  const graph = within(screen.getByTestId('summary-card-graph'));
  expect(graph.getAllByText(/^Jun \d+$/)).toHaveLength(4);
  screen.getByTestId('domain-specific-card');
  unmount();

  await open(id);
  await screen.findByTestId('result-metrics-card');
  await letItRest();
  expect(celebration()).toBeNull();
  expect(sheetsShown()).toEqual(['labs_celebration_bottomsheet_shown']);
});

test('a program that only tells the key of its metric has its results, too', async () => {
  await open(simulatedPrograms.addCompleted(MAYA, 'program-a-quiet-lunch', { endedDaysAgo: 8 }));
  const card = await screen.findByTestId('result-metrics-card');
  within(card).getByText('Resting heart rate');
  screen.getByTestId('summary-card-graph');
});

test('corrected answers are celebrated, also when the last one arrives late', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days' });
  await open(id);
  await waitFor(() => expect(answers()).not.toBeNull());
  expect(screen.queryByTestId('result-metrics-carousel')).toBeNull();

  const sheet = within(await screen.findByRole('dialog'));
  const stop = steps.stopAfter(`programs.simulated.test/v1/experiments/${id}/adherence`, 2);
  fireEvent.click(sheet.getByRole('button', { name: /^Sunday/ }));
  fireEvent.click(sheet.getByRole('button', { name: /^Monday/ }));
  await stop.reached;
  fireEvent.click(sheet.getByTestId('done-button'));
  await waitFor(() => expect(answers()).toBeNull());
  expect(celebration()).toBeNull();

  stop.goOn();
  await press('See what changed');
  await screen.findByTestId('result-metrics-card');
  expect(sheetsShown()).toEqual([
    'labs_adherence_bottomsheet_shown',
    'labs_celebration_bottomsheet_shown',
  ]);
});

test('answers that somebody opens before all has loaded stay open, and are celebrated after that', async () => {
  const short = simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days' });
  const reached = simulatedPrograms.addCompleted(MAYA, STAIRS);
  await loadDao('test', 'completedProgramComponentsDao');
  let page = await open(short);
  await waitFor(() => expect(answers()).not.toBeNull());

  for (const [nth, id] of [short, reached].entries()) {
    page.unmount();
    const stop = steps.stopBefore(`programs.simulated.test/v1/experiments/${id}`);
    page = await open(id);
    await press(/change your answers/i);
    await stop.reached;
    stop.goOn();
    await waitFor(() => expect(metrics.values('warmStart', 'ExecutionTime')).toHaveLength(nth + 2));
    // A closed sheet slides out first.
    for (let pause = 0; pause < 5; pause += 1) await letItRest();
    expect(answers()).not.toBeNull();
  }
  fireEvent.click(screen.getByTestId('done-button'));
  await press('See what changed');
});

test('a program that ended eight days ago opens no sheet, and its answers stay', async () => {
  await open(simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days', endedDaysAgo: 8 }));
  await screen.findByText('It takes 4 days to see what a program changed.');
  await letItRest();
  expect(sheetsShown()).toEqual([]);
  expect(screen.queryByRole('button', { name: /change your answers/i })).toBeNull();
});

test('a program that the catalog has withdrawn keeps its results, as far as the phone knows it', async () => {
  const known = simulatedPrograms.addCompleted(MAYA, STAIRS);
  await completedExperimentsDao.refreshDataFromCloud('test');
  await loadDao('test', 'completedProgramComponentsDao');
  simulatedProgramCatalog.withdraw(STAIRS);
  const { unmount } = await open(known);
  await screen.findByTestId('result-metrics-card');
  unmount();

  const unknown = simulatedPrograms.addCompleted(MAYA, 'program-yoga-week');
  simulatedProgramCatalog.withdraw('program-yoga-week');
  await open(unknown);
  await screen.findByRole('heading', { name: 'Your program' });
  await press('See what changed');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test.each([
  ['every day', '12 of 12 days done'],
  ['few days', '6 of 12 days done'],
] as const)('a program for three days a week, followed on %s, had %s', async (kept, days) => {
  const id = simulatedPrograms.addCompleted(MAYA, STRONG, { kept, endedDaysAgo: 8 });
  const page = { catalogExperimentId: STRONG, experimentInstanceId: id, userExperimentId: id };
  await loadDao('test', 'completedProgramComponentsDao');
  for (const name of ['RiDezResultsPage', 'MyLabsExperimentDetailPage', 'MyLabsProfilePage']) {
    const { unmount } = await renderPages(myLabsManifest.pages, name, page, { keepsStore: true });
    await screen.findAllByText(days);
    // The page may also say how many days of a week were done.
    expect(screen.queryAllByText(/of \d\d days done$/)).toEqual(screen.getAllByText(days));
    unmount();
  }
});

test('the card of the days that were done counts also those that no week asked for', async () => {
  await open(simulatedPrograms.addCompleted(MAYA, STRONG, { kept: 'every day', endedDaysAgo: 8 }));
  within(await screen.findByTestId('adherence-as-metric-card')).getByText('28');
});

test('a program that has ended since the others were loaded has its results, too', async () => {
  await loadDao('test', 'completedProgramComponentsDao');
  expect(completedExperimentsDao.getStatumCacheState()).toBe('WARM');
  await open(simulatedPrograms.addCompleted(MAYA, 'program-yoga-week'));
  await screen.findByRole('heading', { name: 'Yoga week' });
  await screen.findByText('Watch or listen again');
});

test('when nothing can be loaded, the results can be asked for again', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STAIRS, { endedDaysAgo: 8 });
  programs.refuse(503);
  await open(id);
  await screen.findByRole('button', { name: 'Try again' });
  programs.recover();
  await press('Try again');
  await screen.findByTestId('result-metrics-card');
});

test('a page whose services are all ill tells so once, and shows what is known', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, 'program-yoga-week', { endedDaysAgo: 8 });
  await loadDao('test', 'completedProgramComponentsDao');
  const services = [programs, catalog, media];
  for (const service of services) service.refuse(503);
  await open(id);
  await screen.findByText("Your results couldn't be loaded. Please try again.");
  screen.getByRole('heading', { name: 'Yoga week' });
  await waitFor(() => expect(screen.getAllByText(/^Day \d/)).not.toEqual([]));
  expect(screen.getAllByRole('button', { name: 'Try again' })).toHaveLength(1);
  expect(toastApi.get().toast).toEqual([]);

  for (const service of services) service.recover();
  await press('Try again');
  await screen.findAllByTestId('result-metrics-card');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull());
});

test('results that a newer list of programs lacks stay on the open page', async () => {
  await open(simulatedPrograms.addCompleted(MAYA, STAIRS, { endedDaysAgo: 8 }));
  await screen.findByTestId('result-metrics-card');
  completedExperimentsDao.clearStatumCache();
  await act(() => completedExperimentsDao.refreshDataFromCloud('test'));
  expect(getLabDomain().completedUserExperimentWrappers?.[0]?.results).toBeDefined();
  screen.getByTestId('result-metrics-card');
});

test("who corrects enough answers has reached the goal, whatever comes with the service's yes", async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days' });
  unpromised.set('left out');
  await open(id);

  const sheet = within(await screen.findByRole('dialog'));
  fireEvent.click(await sheet.findByRole('button', { name: /^Sunday/ }));
  fireEvent.click(sheet.getByRole('button', { name: /^Monday/ }));
  fireEvent.click(sheet.getByTestId('done-button'));
  await screen.findByRole('button', { name: 'See what changed' });
});
