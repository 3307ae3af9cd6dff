import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { NativeLiveRecorder } from '#native';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { verrinManifest } from '../../manifest';
import { startToneStore } from '../../toneStore.fixtures';

const { alerts, band, files, log, permissions, voice, voiceRecording } = simulatedPhone;

const open = (page: string) =>
  renderPages({ ...verrinManifest.pages, ...verrinManifest.debugPages }, page, undefined, {
    keepsStore: true,
  });

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
const seeAlert = (text: string | RegExp) =>
  waitFor(() => expect(alerts.current()?.title).toMatch(text));

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  startToneStore();
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
});

test.each([
  ['AdcToggleDebugPage', 'Current frequency setting: highFreq'],
  ['ConversationListDebugPage', 'pleased'],
  ['FeedEducationAndFTUEDebugPage', 'Hear how you sound'],
  ['FGSTreatmentsDebugPage', 'Treatment for VerrinRetrospectiveMode: T1'],
  ['LiveSentimentDebugPage', 'Start recording'],
  ['PhrasesWidgetDebugPage', 'Phrases'],
  ['SentimentWorkflowDebugPage', "Sentiment created and didn't detect voice."],
  ['UploadStateDebugPage', 'Unknown'],
  ['VBMBatterySettingsDebugPage', 'When user is NOT enrolled'],
])('%s shows "%s"', async (page, text) => {
  await open(page);
  expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
});

test('a voice model is downloaded, found and deleted, and an address tells no signature', async () => {
  await open('VerrinDebugPages');
  await press('Return location of ARVEX asset on local device');
  await seeAlert('Failed to find location of asset');
  await press('Get ARVEX asset URL');
  await seeAlert(/^ARVEX asset url retrieved: [^?]+$/);
  await press('Get ARVEX asset URL and download from Coldra');
  await seeAlert(/^Coldra asset retrieved, PATH: .*speaker_id_embedding_matcher$/);
  await press('Check if ARVEX asset exists locally');
  await seeAlert('Does the specified asset exist?: true');
  await press('Delete ARVEX asset from local device');
  await seeAlert(/^Successfully deleted/);
  expect(files.paths()).toEqual([]);
});

test('of several models none is downloaded when one has no address', async () => {
  simulatedCloud.service('artifacts').refuse(404);
  await open('VerrinDebugPages');
  await press('Get ARVEX asset URLs and download from Coldra multiple assets');
  await seeAlert('ARVEX asset url(s) NOT retrieved');
  expect(files.paths()).toEqual([]);
  expect(log.messages({ level: 'error' }).join()).toContain('Failed to get ARVEX asset url(s)');
});

test("the band's states are read, and change with what is typed", async () => {
  await open('StateDemoAccessoryPage');
  await screen.findByText('Intended false');
  await screen.findByText('Device supports Tone: true');
  await userEvent.selectOptions(screen.getByLabelText('State'), 'AudioCaptureIntended');
  await press('Get Specified State');
  const field = screen.getByLabelText<HTMLInputElement>('Value');
  await waitFor(() => expect(field.value).toBe('false'));

  fireEvent.change(field, { target: { value: 'yes' } });
  await press('Set Specified State');
  await seeAlert(/is "true" or "false"/);
  fireEvent.change(field, { target: { value: 'true' } });
  await press('Set Specified State');
  await screen.findByText('Intended true');

  act(() => band.leaveReach());
  expect(await screen.findAllByText('Bluetooth Not Connected')).toHaveLength(2);
  expect(screen.queryByLabelText('Value')).toBeNull();
});

test('without a band the page shows a made-up one', async () => {
  simulatedPhone.reset({ onboarded: true });
  await open('StateDemoAccessoryPage');
  await screen.findByText('Identifier: fakeIdentifier');
  expect(screen.getAllByText('Bluetooth Not Connected')).toHaveLength(2);
});

test('the time of the latest conversation is set and removed', async () => {
  await open('VbmHistoryDataDebugPage');
  await screen.findByText('null');
  await press('Set latest DateTime to today');
  await screen.findByText(/^2025-06-13T15:.*\+02:00$/);
  await press('Set latest DateTime to null');
  await screen.findByText('null');
});

test("conversations are uploaded again, and the developer's view leads to the menu", async () => {
  voice.enrol();
  permissions.set('microphone', 'granted');
  voiceRecording.setAnalysisTime(0);
  await NativeLiveRecorder.startRecording();
  await NativeLiveRecorder.stopRecording();
  const { unmount } = await open('VbmTelvoSessionDebugPage');
  await screen.findByText(/^said-\d+: Normal, NotUploaded$/);
  await press('Upload conversations');
  await seeAlert('Conversations are being uploaded');
  fireEvent.click(await screen.findByRole('switch'));
  await waitFor(() => expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('true'));
  unmount();

  const { pageInFront } = await open('VBMLandingPage');
  await press('debug');
  await waitFor(() => expect(pageInFront().name).toBe('VBMDebugHelpersLandingPage'));
});
