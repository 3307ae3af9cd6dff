import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { sessionWith } from '../../data/records/records.fixtures';

const { network, voice } = simulatedPhone;
const { addToneDay, toneSessionsOf } = simulatedHealthData;

const MAYA = 'person-maya';
const DELETE = 'conversationDetailsDeleteConversationLink';

const press = async (testID: string) => fireEvent.click(await screen.findByTestId(testID));

async function openConversation() {
  addToneDay(MAYA, '2025-06-13', { count: 2, sessionSubtype: 'VbmLive' });
  await startOnEmptyHome();
  await openPage('VBMLandingPage');
  const content = await screen.findByTestId('vbm-conversation-list-cell-0-content');
  fireEvent.click(content);
  await screen.findByRole('heading', { name: 'Conversation' });
}

const storedSessions = () => toneSessionsOf(MAYA).length;

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  voice.enrol();
});

test('a conversation that is deleted is gone from the list it was opened from', async () => {
  await openConversation();
  await press(DELETE);
  await press('DeleteConversationConfirm');

  await screen.findByText('The conversation is deleted');
  expect(storedSessions()).toBe(1);
  expect(screen.queryByTestId(DELETE)).toBeNull();
  await waitFor(() =>
    expect(screen.queryByTestId('vbm-conversation-list-cell-1-content')).toBeNull(),
  );
});

test('offline nothing is deleted until a second try with the network', async () => {
  await openConversation();
  act(() => network.goOffline());
  await press(DELETE);
  await press('DeleteConversationConfirm');
  await screen.findByText("You're offline");
  expect(storedSessions()).toBe(2);

  act(() => network.goOnline());
  await press('DeleteConversationNetworkErrorConfirm');
  await screen.findByText('The conversation is deleted');
  expect(storedSessions()).toBe(1);
});

test('who has left while it was being deleted is told that it failed', async () => {
  await openConversation();
  act(() => network.goOffline());
  await press(DELETE);
  await press('DeleteConversationConfirm');
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await screen.findByText(/couldn't delete the conversation/);
});

test('one without a result says so, and can be deleted too', async () => {
  await startOnEmptyHome();
  await openPage('VBMConversationDetailsPage', { session: sessionWith({ mode: 'Manual' }) });
  await screen.findByText('No result');
  await screen.findByTestId('conversation-details-no-phrases');
  await screen.findByTestId(DELETE);
});
