// Conversations, from the band to the places that show and keep them. All are Maya's.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { pull } from './band.mts';

/** How long to wait for the start of a phone whose band syncs, on a busy machine. */
const START_PATIENCE_MS = 60_000;

const LIST_CELL = /^vbm-conversation-list-cell-\d+-content$/;

export const tonePage = ({ app }: Visit) =>
  app.getByTestId('vbm-landing-page-scrolling-child-page').filter({ visible: true });

/**
 * Enrolls Maya's voice while the application is closed. The phone and the band know it, and the
 * band listens all day.
 */
export const startEnrolled = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.voice.enrol({ isAllDay: true });
    simulatedApplication.open();
  });

/** Has that many conversations of a minute each. They are analyzed, and wait for the network. */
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

/**
 * The ids of the conversations on the phone and in the service, in order, and how many uploads
 * wait.
 */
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

/** The conversations on the landing page that have a result. */
export const listedConversations = (visit: Visit) => tonePage(visit).getByTestId(LIST_CELL);
