/*
 * Checks that conversations heard by the band end up in the right record exactly once, and that
 * deleted ones don't return. The journeys act through the application's own pages and use
 * `simulate` for what a person can't do, such as cutting the network, refusing requests or
 * repeating an upload at once. readConversations then compares what the phone holds, what still
 * waits and what the service has. Each journey has its own browser and begins with the application
 * closed, so that data can be laid out before startEnrolled.
 */
import { choosePerson, restart, seeHome, seePage, signIn, titles } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { endSession, setOnline } from './steps/session.mts';
import { confirmDeletionOf, openDeletionOf } from './steps/settings.mts';
import {
  listedConversations,
  openTonePage,
  readConversations,
  startEnrolled,
  talkOffline,
  tonePage,
} from './steps/voiceTone.mts';
import { expect, journey } from './support/journey.mts';
import { seePassing } from './support/seePassing.mts';

const CLOSED = { paired: true, closed: true };

journey('Ten conversations reach the record of their person, once', CLOSED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await startEnrolled(visit);
  await talkOffline(visit, 10);

  await simulate(({ simulatedPhone: { network, steps, toneUploads } }) => {
    // The stop is set before the network returns, or the upload could pass this step unnoticed.
    // simulate awaits the returned promise, so the restart below comes after the step was reached.
    const stop = steps.stopAfter('PutVbmSessionMutationResult');
    network.goOnline();
    toneUploads.repeat();
    return stop.reached;
  });
  await simulate(({ simulatedApplication }) => simulatedApplication.restart());
  await endSession(visit);

  await signIn(visit, 'Jonas');
  await seePage(visit, titles.person);
  await app.getByText('Jonas').waitFor();
  // The upload is repeated while somebody else is signed in. Conversations that went to the wrong
  // person would show up in the last check of this journey.
  await simulate(({ simulatedPhone }) => simulatedPhone.toneUploads.repeat());
  await screenshot('somebody else');

  await endSession(visit);
  await signIn(visit, 'Maya');
  await choosePerson(visit, 'Maya');
  await seePage(visit, titles.birthday);
  await press(visit, 'Skip set-up (test builds)');
  await seeHome(visit);
  // This repeats the upload at once. By itself, the phone asks again only after a minute.
  await simulate(({ simulatedPhone }) => simulatedPhone.toneUploads.repeat());
  await expect.poll(async () => (await readConversations(visit)).waiting).toBe(0);
  const { onPhone, inService } = await readConversations(visit);
  expect(onPhone).toHaveLength(10);
  // Equal lists rule out both a lost conversation and one that was stored twice, after all these
  // repeats.
  expect(inService).toEqual(onPhone);
  expect(
    await simulate(({ simulatedHealthData }) => simulatedHealthData.toneSessionsOf('person-jonas')),
  ).toEqual([]);
  await screenshot('home');
});

journey('A conversation is deleted at the second try, and stays away', CLOSED, async (visit) => {
  const { screenshot, simulate } = visit;
  await simulate(({ simulatedHealthData }) =>
    simulatedHealthData.addToneDay('person-maya', '2025-06-13', {
      count: 2,
      sessionSubtype: 'VbmLive',
    }),
  );
  await startEnrolled(visit);
  await openTonePage(visit);
  await listedConversations(visit).nth(1).click();
  // The network goes before the deletion is confirmed, so that the first try is sure to fail.
  await setOnline(visit, false);
  await press(visit, 'Delete conversation');
  await press(visit, 'Delete');
  // The page is found by its title, because a page beneath may have the same text if it was still
  // loading.
  await seePage(visit, "You're offline");
  await screenshot('no connection');

  await setOnline(visit, true);
  // The watch for the message has to begin before the press, so the press is handed over as a
  // function.
  await seePassing(visit, 'The conversation is deleted', () => press(visit, 'Try again'));
  await expect.poll(() => listedConversations(visit).count()).toBe(1);
  await screenshot('deleted');

  // A fresh start shows whether the deletion lasted or was a change to the open list alone.
  await restart(visit);
  await openTonePage(visit);
  await expect.poll(() => listedConversations(visit).count()).toBe(1);
  expect((await readConversations(visit)).inService).toHaveLength(1);
});

journey('All conversations are deleted while some still wait', CLOSED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await startEnrolled(visit);
  await talkOffline(visit, 3);
  await simulate(({ simulatedCloud, simulatedPhone }) => {
    // The service refuses before the network is back. The other way round, the waiting
    // conversations could slip through in between.
    simulatedCloud.service('healthData').refuse(503);
    simulatedPhone.network.goOnline();
  });
  await openDeletionOf(visit, 'voice tone sessions');
  await press(visit, 'Delete');
  await app.getByText("We couldn't finish deleting").waitFor();
  expect((await readConversations(visit)).onPhone).toHaveLength(3);
  await screenshot('refused');

  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
  await confirmDeletionOf(visit, 'voice tone sessions');
  // An upload that was still waiting gets another chance here, and must not bring back what was
  // deleted.
  await simulate(({ simulatedPhone }) => simulatedPhone.toneUploads.repeat());
  await restart(visit);
  await openTonePage(visit);
  await tonePage(visit).getByTestId('vbm-landing-page-first-run').waitFor();
  await screenshot('nothing is left');
  expect(await readConversations(visit)).toEqual({ onPhone: [], waiting: 0, inService: [] });
});
