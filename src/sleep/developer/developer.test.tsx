import { fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { resetWithTreatments } from '../data/summary/summary.fixtures';
import { sleepDomainManifest } from '../manifest';
import { sleepPresentationManifest } from '../presentationManifest';

const { build, experiments, gates, storage, video } = simulatedPhone;
const { pages, debugPages } = sleepDomainManifest;

const open = (page: string) =>
  renderPages({ ...pages, ...debugPages }, page, undefined, {
    beneath: ['Scopex'],
    slices: { sleepDomain: sleepDomainManifest },
  });

const press = async (name: string, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));

beforeEach(() => resetWithTreatments());

test('the readings of a made-up bedroom show on its pages', async () => {
  experiments.setTreatment('SLEEP_RIVUZE_427733', 'T1');
  await open('SleepComponentsPage');
  await press('Create Environmental Values');
  await press('Ingress to detail page');
  await press('roomHumidity');

  await screen.findByLabelText('789 %');
  await screen.findByLabelText(/^Graph. Monday: 30%.*78%/);
});

test("the feed's priority is stored, and the page closes", async () => {
  const { pageNames } = await open('SleepComponentsPage');
  await press('HomeFeed Sleep Priority', 'switch');
  await waitFor(() => expect(pageNames()).toEqual(['Scopex']));
  expect(storage.get('SleepDebugHomeFeedSleepPriorityOverride')).toBe('true');
});

test('a source shows as the choice that says the same', async () => {
  await open('SleepComponentsPage');
  await userEvent.selectOptions(screen.getByLabelText('Source Attributes'), 'Device Two');
  expect(screen.getByRole('option', { name: 'Device Two', selected: true })).toBeDefined();
});

test('only a date that is chosen in the dialog counts, and the sample sound plays', async () => {
  await open('SleepDebugPages');
  await press('pick date to reset to');
  await press('Cancel');
  screen.getByText('Jun 13, 2025');

  await press('pick date to reset to');
  fireEvent.change(screen.getByLabelText('Date'), { target: { value: '2025-03-05' } });
  await press('OK');
  await screen.findByText('Mar 5, 2025');

  await press('Play a sound');
  await screen.findByText('By the sea');
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
});

test('the placed content is shown, missed, or asked for again', async () => {
  await Authentication.invalidateTokenCache();
  await rivuzePresentationClient.initialize([sleepPresentationManifest, corePresentationManifest]);
  await open('DebugZpxPage');
  await screen.findByText('20 Min');

  const picker = screen.getByLabelText('Content');
  await userEvent.selectOptions(picker, 'sleep-retired');
  await screen.findByText('No Data');

  simulatedCloud.service('presentation').refuse(500);
  await userEvent.selectOptions(picker, 'sleep-story');
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  simulatedCloud.service('presentation').recover();
  fireEvent.click(tryAgain);
  await screen.findByText('30 Min');
});

test('the landing page tells developers alone what it knows of devices and treatments', async () => {
  gates.setTreatment('DomainHubDomainPriority', 'T1');
  const { unmount } = await open('SleepLandingPage');
  await press('Debug Device/FGS');
  await screen.findByText('hasBandDeviceType: true');
  await screen.findByText(/^FGS Treatments: .*"DomainHubDomainPriority": true/);
  unmount();

  build.setType('store');
  await open('SleepLandingPage');
  await screen.findByText('82');
  expect(screen.queryByText(/Debug Device/)).toBeNull();
});
