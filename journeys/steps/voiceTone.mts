// Conversations, from the band to the places that show and keep them. All are Maya's.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { pull } from './band.mts';

/** The start of a phone whose band syncs, on a busy machine. */
const START_PATIENCE_MS = 60_000;

const LIST_CELL = /^vbm-conversation-list-cell-\d+-content$/;

export const tonePage = ({ app }: Visit) =>
  app.getByTestId('vbm-landing-page-scrolling-child-page').filter({ visible: true });

/** For a closed application. Band and phone know the voice, and the band listens all day. */
export const startEnrolled = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.voice.enrol({ isAllDay: true });
    simulatedApplication.open();
  });

/** So many conversations of a minute each, which are analysed and wait for the network. */
export async function talkOffline(visit: Visit, conversations: number): Promise<void> {
  await visit.simulate(({ simulatedPhone: { band, clock, network } }, count) => {
    network.goOffline();
    for (let nth = 0; nth < count; nth += 1) {
      clock.jump(120_000);
      band.hear({ minutes: 1, moods: ['happy'] });
    }
  }, conversations);
  await pull(visit);
  await expect.poll(async () => (await readConversations(visit)).waiting).toBe(conversations);
}

/** The ids on the phone and in the service, in order, and how many uploads wait. */
export const readConversations = ({ simulate }: Visit) =>
  simulate(({ simulatedHealthData, simulatedPhone: { toneUploads, voice } }) => ({
    onPhone: voice
      .of('person-maya')
      .conversations.map(({ id }) => id)
      .toSorted(),
    waiting: toneUploads.items().length,
    inService: simulatedHealthData
      .toneSessionsOf('person-maya')
      .map(({ session }) => session.id)
      .toSorted(),
  }));

export async function openTonePage(visit: Visit): Promise<void> {
  await visit.openPage('VBMLandingPage');
  await tonePage(visit).waitFor({ timeout: START_PATIENCE_MS });
}

/** On the landing page, those with a result. */
export const listedConversations = (visit: Visit) => tonePage(visit).getByTestId(LIST_CELL);
