/*
 * Drives the simulated phone and band through the application's native interface and checks what
 * both then hold. Each test starts with fake timers, a freshly reset and paired phone, and access
 * to the microphone, so delays end only when a test lets time pass. The longer tests follow one
 * path: enrol a voice, let the band hear something, sync, then wait for the analysis and the
 * upload queue. Changes of person in between show whose data each call reaches.
 */
import * as v from 'valibot';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  Connectivity,
  hasNativeModule,
  MicrophonePermissions,
  NativeDataTransforms,
  NativeSyncOrchestrator,
  onTelvoUpload,
  QueuedToneSessionSchema,
  TelvoUploadQueueManager,
  ToneSessionStore,
  UserSettingsModule,
  VoiceJournalViewManager,
  VoiceProfileModule,
  type TelvoUploadEvent,
  type TelvoUploadResult,
} from '#native';
import { launch } from '#simulator/testing';

import { outcomeOf, pass } from '../band/band.fixtures';
import { simulatedPhone } from '../simulatedPhone';

const { authentication, band, permissions, platform, toneUploads, voice, voiceRecording } =
  simulatedPhone;

/**
 * Seconds since local midnight: 9:00 to 12:00.
 */
const MORNING = { startTimeFromMidnightSecsLocal: 32_400, endTimeFromMidnightSecsLocal: 43_200 };
/**
 * 14:00 to 18:00. The simulated time at the start of a test lies in this window, so a band that is
 * left with MORNING alone is not due.
 */
const AFTERNOON = { startTimeFromMidnightSecsLocal: 50_400, endTimeFromMidnightSecsLocal: 64_800 };

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  permissions.set('microphone', 'granted');
});

/**
 * Runs a manual sync to its end, then gives what follows it another 200 ms. The conversation is
 * still pending at that point.
 */
async function sync() {
  await outcomeOf(NativeSyncOrchestrator.initiateSync(band.accessory, 'Manual'), 400);
  await pass(200);
}

const listenInTheAfternoon = () => voice.enrol({ windows: [MORNING, AFTERNOON] });

/** Uploads conversations as the application's uploader does, and answers with that status. */
function upload(status: TelvoUploadResult['status'] | 'never') {
  // Filled before the status is looked at, so even an uploader that never answers records what it
  // was told.
  const events: TelvoUploadEvent[] = [];
  const stop = onTelvoUpload(({ queueItemId, ...event }) => {
    events.push({ queueItemId, ...event });
    if (status === 'never') return;
    // The queue looks only at the item's id and the status, so the other fields can stay blank.
    const result = { queueItemId, sessionId: '', version: '', message: '', status };
    void TelvoUploadQueueManager.setUploadResult?.(result);
  });
  // Ends the listener even if the test fails, so that it hears nothing of later tests.
  onTestFinished(stop);
  return { events, stop };
}

describe('the band', () => {
  // Each row is a name, the expected reason for not listening, and the change that causes it. The
  // reason is null where the band still listens, and that includes a band out of reach: it hears
  // without the phone.
  test.each<[string, string | null, () => unknown]>([
    ['in its window', null, () => {}],
    ['muted', 'it is muted, off the wrist or asleep', () => band.mute(true)],
    ['off the wrist', 'it is muted, off the wrist or asleep', () => band.wear(false)],
    ['on a sleeper', 'it is muted, off the wrist or asleep', () => band.fallAsleep()],
    ['out of reach', null, () => band.leaveReach()],
    ['not linked', 'it is not linked', () => Connectivity.unlinkAccessory(band.accessory)],
    ['outside its windows', 'it is not due', () => UserSettingsModule.setAdcTimeWindows([MORNING])],
    [
      'without a profile',
      'it knows no voice',
      () => VoiceProfileModule.deleteVoiceProfileFromStorageForAccessory(),
    ],
  ])('%s: %s', async (_, reason, change) => {
    // The band could listen after this line, so a reason that shows up below comes from the row's
    // own change.
    listenInTheAfternoon();
    // Some changes are plain controls and others are native calls with a promise. Promise.resolve
    // lets both be awaited the same way.
    await outcomeOf(Promise.resolve(change()));

    expect(band.deafBecause()).toBe(reason);
    expect(band.hear()).toBe(reason === null);
  });

  test('a new profile alone has nobody listened to, and all-day capture ends with windows', async () => {
    voice.enrol();
    expect(band.hear()).toBe(false);
    await outcomeOf(UserSettingsModule.setAllDayScheduleFlag(true));
    expect(band.hear()).toBe(true);
    // These windows replace the all-day schedule. It is afternoon, so MORNING alone leaves the
    // band deaf.
    await outcomeOf(UserSettingsModule.setAdcTimeWindows([MORNING]));
    expect(band.hear()).toBe(false);
  });

  test('settings reach the band or stay as they were', async () => {
    listenInTheAfternoon();
    band.leaveReach();
    expect(await outcomeOf(UserSettingsModule.setAdcTimeWindows([]))).toBe('NOT_CONNECTED');
    // The refused change must not stay on the phone either, or phone and band would disagree about
    // the windows.
    expect(await UserSettingsModule.getAdcTimeWindows()).toEqual([MORNING, AFTERNOON]);
  });

  test('away, it forgets the voice and what it heard at its next connection', async () => {
    listenInTheAfternoon();
    band.hear();
    band.leaveReach();
    expect(await VoiceProfileModule.deleteVoiceProfileFromStorageForAccessory()).toBe(true);
    expect(await VoiceProfileModule.hasVoiceProfileInStorageForAccessory()).toBe(false);
    // The phone has already forgotten the profile, but the band can't be told yet and keeps both
    // the voice and the sound.
    expect(band.ear()).toMatchObject({ profileOf: 'person-maya', heard: [{}] });

    band.enterReach();
    await pass(2000);
    expect(band.ear()).toMatchObject({ profileOf: null, heard: [], windows: [] });
    // This state means that the band is deleting the sound.
    expect(band.state().states.AudioCapturePossible).toBe(32);
    await pass(3000);
    expect(band.state().states.AudioCapturePossible).toBe(0);
  });
});

// Two minutes give six segments, three for each of the two moods. That is why the distribution
// ends as 3 at both ends and 0 between.
test('a sync brings the conversation: pending at first, then analysed and queued', async () => {
  const { events } = upload('SUCCESS');
  listenInTheAfternoon();
  band.hear({ minutes: 2, moods: ['happy', 'angry'] });
  await sync();
  const day = ['2025-06-13T00:00:00Z', '2025-06-14T00:00:00Z'] as const;
  expect(await ToneSessionStore.getSessions(...day)).toMatchObject([
    { status: 'Pending', mode: 'Auto', segmentCount: 6, descriptors: [] },
  ]);
  // The uploader has listened since the start, so an empty list proves that a pending conversation
  // is not queued yet.
  expect(events).toEqual([]);

  await pass(2000);
  const [session] = await ToneSessionStore.getSessions(...day);
  expect(band.traces().at(-1)?.latestEvent?.overallStatus).toBe('Succeeded');
  expect(session).toMatchObject({
    status: 'Normal',
    durationMillis: 120_000,
    peBinDistribution: [3, 0, 0, 0, 3],
    mlisUploadState: 'Uploaded',
  });
  expect(events).toMatchObject([{ personId: 'person-maya', session: { sessionId: session?.id } }]);
  // Checks the event against the schema of a queued session, as toMatchObject above compares no
  // more than two ids.
  expect(v.is(QueuedToneSessionSchema, events[0]?.session)).toBe(true);
  expect(await NativeDataTransforms.getDescriptorOrder()).toEqual(
    expect.arrayContaining(session?.descriptors ?? []),
  );
});

describe('the upload queue', () => {
  async function hearAndSync() {
    listenInTheAfternoon();
    band.hear();
    await sync();
    await pass(2000);
  }

  test.each([
    ['never', 2, 1],
    ['NO_NETWORK', 2, 1],
    ['FAILURE', 2, 1],
    ['REJECT', 1, 0],
    ['SUCCESS', 1, 0],
  ] as const)('answered "%s", it tells %i times in a minute', async (status, times, left) => {
    const { events } = upload(status);
    await hearAndSync();
    // The first telling falls within the two seconds that end hearAndSync, and its repeat comes 60
    // seconds later. This minute therefore holds exactly one repeat, unless SUCCESS or REJECT has
    // removed the item. The other answers change nothing in the queue.
    await pass(60_000);
    expect(events).toHaveLength(times);
    expect(toneUploads.items()).toHaveLength(left);
    // An answer removes the item at most. The conversation itself stays on the phone.
    expect(voice.of('person-maya').conversations).toHaveLength(1);
  });

  test('it tells a new run of all that waits, whoever is signed in', async () => {
    await hearAndSync();
    authentication.signIn('jonas');
    // The listener must come from the new run's own import. Subscribing is what makes the queue
    // hand over its waiting items.
    const { onTelvoUpload: listen } = await launch(() => import('#native'));
    const heard: (string | undefined)[] = [];
    listen(({ personId }) => heard.push(personId));
    await pass(0);
    // The item still names the person it was queued for, not the one who is signed in now.
    expect(heard).toEqual(['person-maya']);
  });
});

test('nobody else is told of a voice, its conversations and its settings', async () => {
  listenInTheAfternoon();
  band.hear();
  await sync();
  const ask = () =>
    Promise.all([
      VoiceProfileModule.hasVoiceProfileInStorage(),
      VoiceProfileModule.hasVoiceProfileInStorageForAccessory(),
      ToneSessionStore.getSessions('2025-06-13', '2025-06-14').then(({ length }) => length),
      UserSettingsModule.getAdcTimeWindows().then(({ length }) => length),
    ]);
  authentication.signIn('jonas');
  expect(await ask()).toEqual([false, false, 0, 0]);
  authentication.signIn('maya');
  // The same four answers come back for their owner, in the order of ask, so the change of person
  // hid the data and erased nothing.
  expect(await ask()).toEqual([true, true, 1, 2]);
});

describe('an enrolment', () => {
  // Opens the enrolment on the band first, then takes one reading on the phone. It returns the
  // outcome of the reading alone.
  async function readPrompts() {
    await outcomeOf(VoiceProfileModule.startEnrollingVoiceForAccessory(), 500);
    return outcomeOf(VoiceProfileModule.startEnrollingVoice(2), 3000);
  }

  test('ends with a profile on phone and band, and its sound stays until it is deleted', async () => {
    // Spoils just the next reading; the one after it succeeds.
    voice.mumble();
    expect(await readPrompts()).toBe('NO_VOICE_HEARD');
    expect(await readPrompts()).toBeUndefined();
    await outcomeOf(VoiceProfileModule.createVoiceProfile(), 2000);
    expect(await VoiceProfileModule.validateVoiceProfile()).toBe(true);
    await VoiceProfileModule.storeVoiceProfile();
    await outcomeOf(VoiceProfileModule.storeVoiceProfileForAccessory());

    // The failed reading counts too: two readings leave two sounds.
    expect(voice.of('person-maya')).toMatchObject({ hasProfile: true, promptSounds: 2 });
    // Storing the profile does not end the enrolment on the band. That takes the explicit stop
    // below.
    expect(band.ear()).toMatchObject({ profileOf: 'person-maya', isEnrolling: true });
    await VoiceProfileModule.stopEnrollingVoiceForAccessory();
    await VoiceProfileModule.deleteAudioArtifactsFromStorage();
    expect(voice.of('person-maya').promptSounds).toBe(0);
    expect(band.ear().isEnrolling).toBe(false);
  });

  test("is nobody else's after a change of person", async () => {
    await readPrompts();
    await outcomeOf(VoiceProfileModule.createVoiceProfile(), 2000);
    authentication.signIn('jonas');
    // The profile was created but not stored before the change, and the next person can't store it
    // as their own.
    expect(await outcomeOf(VoiceProfileModule.storeVoiceProfile())).toBe('NO_PROFILE');
    expect(voice.of('person-jonas').hasProfile).toBe(false);
  });

  test.each([
    ['the application dies', () => simulatedPhone.kill()],
    ['the band leaves', () => band.leaveReach()],
  ])('is over when %s', async (_, interrupt) => {
    await readPrompts();
    interrupt();
    expect(band.ear().isEnrolling).toBe(false);
    // The sound of the one reading outlives the interruption, but no profile comes of it.
    expect(voice.of('person-maya')).toMatchObject({ hasProfile: false, promptSounds: 1 });
  });
});

test('the journal stands on iOS alone, and gives the session or null', async () => {
  expect(hasNativeModule('VoiceJournalViewManager')).toBe(false);
  platform.set('ios');
  voice.enrol();
  expect(await MicrophonePermissions.hasPermission()).toBe('authorized');

  await VoiceJournalViewManager.startRecording();
  await pass(9000);
  // Not awaited here: the answer needs simulated time, which moves only with the next line.
  const answer = VoiceJournalViewManager.stopRecording();
  await pass(1000);
  expect(await answer).toMatchObject({ mode: 'Manual', durationMillis: 9000, segmentCount: 3 });

  voiceRecording.say();
  await VoiceJournalViewManager.startRecording();
  // This time the recording follows a say() without arguments, and stopping gives null instead of
  // a session.
  expect(await outcomeOf(VoiceJournalViewManager.stopRecording(), 1000)).toBeNull();
});
