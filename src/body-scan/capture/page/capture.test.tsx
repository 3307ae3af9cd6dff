import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { back, navigate } from '#core/navigation';
import { listFiles } from '#native/files';
import { Authentication } from '#platform/authentication';
import { withoutUploads } from '#platform/uploads';
import {
  simulatedBodyScan,
  simulatedCloud,
  simulatedHealthData,
  storedObjects,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { toastApi } from '#ui/toasts';

import { getVbcScans, recentScanTime } from '../../history';
import { deleteInCloud, MAYAS_FILES } from '../../history/history.fixtures';
import { rivuzeVbcManifest } from '../../manifest';
import {
  NOTHING_REMAINS,
  openCapture,
  pass,
  remains,
  type Stage,
  STAGES,
  toldEnds,
  until,
  untilSaid,
} from './capture.fixtures';

const {
  angle,
  appState,
  build,
  camera,
  files,
  metrics,
  network,
  person,
  sounds,
  steps,
  systemBack,
} = simulatedPhone;
const { bodyScansOf } = simulatedHealthData;

beforeEach(() => void vi.useFakeTimers());

test('a person who turns as they are told has their scan in the history', async () => {
  const { pageNames, pageInFront } = await openCapture();
  for (const text of Object.values(STAGES)) await untilSaid(text);
  await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
  await pass(1);

  const [scan, ...others] = bodyScansOf('person-maya');
  const sessionId = String(scan?.vbcSessionId);
  expect(others).toEqual([]);
  expect(scan).toMatchObject({ timesWritten: 1, assets: { length: 6 } });
  expect(pageNames()).toEqual(['Home', 'Hub', 'VBCResultPageNavigationWrapper']);
  expect(pageInFront().params).toEqual({ latestTwirlSessionId: sessionId });
  expect(getVbcScans().has(sessionId)).toBe(true);
  expect(await recentScanTime.read()).toMatch(/^2025-06-13T15:/);

  expect(remains()).toMatchObject({ camera: 'off', isAngleWatched: false });
  expect(files.paths().filter((path) => !path.includes(`/kept/${sessionId}`))).toEqual([]);
  expect(toldEnds()).toEqual([]);
  expect(Object.keys(simulatedBodyScan.sessionsOf('person-maya')[0]?.assets ?? {}).sort()).toEqual([
    'back',
    'front',
    'left',
    'preTwirlCaptureMetadata',
    'preTwirlVideo',
    'right',
    'twirlCaptureMetadata',
    'twirlVideo',
  ]);
});

test.each(['left out', 'null', 'unknown'] as const)(
  'a scan is stored with its photos though all but its body fat is %s',
  async (form) => {
    await openCapture({}, () => unpromised.set(form));
    await until(() => bodyScansOf('person-maya').length > 0, 60);
    expect(bodyScansOf('person-maya')).toMatchObject([{ assets: { length: 4 } }]);
  },
);

const stand = (where: Parameters<typeof person.stand>[0]) => () => {
  person.stand(where);
  person.pose('ready');
};
const computing = (how: Parameters<typeof simulatedBodyScan.setComputing>[0]) => () =>
  simulatedBodyScan.setComputing(how);
const muteVoice = () => steps.silence('SoundPlayer.playSoundsWithDuration');
const fillPhone = () => files.setFreeSpace(0);
const takeCamera = () => void setTimeout(() => camera.inUseElsewhere(), 12_000);

describe('nothing remains of a capture that is called off', () => {
  /** Presses twice, like a finger in a hurry. */
  function press() {
    const cross = screen.getByRole('button', { name: 'Close' });
    fireEvent.click(cross);
    fireEvent.click(cross);
  }

  test.each<[Stage, string, () => void]>([
    ['aligning', 'by the cross', press],
    ['detecting', "by the phone's back button", systemBack.press],
    ['countdown', 'by the cross', press],
    ['turning', "by the phone's back button", systemBack.press],
    ['turning', 'by a swipe back', back],
  ])('while %s, %s', async (stage, _, callOff) => {
    const { pageNames } = await openCapture();
    await untilSaid(STAGES[stage]);
    await pass(0.5);
    act(callOff);
    await pass(10);

    expect(pageNames()).toEqual(['Home', 'Hub']);
    expect(remains()).toEqual(NOTHING_REMAINS);
    expect(toldEnds()).toEqual([{ state: 'cancelled', stateDetails: 'userCancelled' }]);
  });
});

test('the photos in the cloud are deleted after the last one on its way has arrived', async () => {
  await openCapture();
  await untilSaid(STAGES.turning);
  const findFront = () => storedObjects().find(({ key }) => key.includes('front'));
  await until(() => findFront() !== undefined);
  const { bucket, key } = findFront() ?? {};
  const next = key?.replace('front', 'back');
  const upload = steps.stopBefore(`objects.simulated.test/${bucket}/${next}`);
  await until(() => steps.stops().some(({ isReached }) => isReached));
  act(systemBack.press);
  await pass(5);
  expect(simulatedBodyScan.sessionsOf('person-maya')).toHaveLength(1);
  upload.goOn();
  await pass(5);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

describe('who can try again after', () => {
  const refuse = (name: 'bodyScan' | 'objectStorage') => () =>
    simulatedCloud.service(name).refuse(400);

  test.each<[string, RegExp, string | null, () => void]>([
    ['a badly placed phone', /aren't all in the picture/, 'phonePlacement', stand('halfOut')],
    ['a covered lens', /can't see you/, 'cameraOcclusion', () => camera.cover(20_000)],
    ['an empty room', /took too long/, 'aPoseTimeout', stand('gone')],
    ['a turn without prompts', /took too long/, 'twirlTimeout', muteVoice],
    ['a turn that ends early', /didn't work/, 'computationFailure', camera.endTurnEarly],
    [
      'a camera that is taken away',
      /Another app is using the camera/,
      'computationFailure',
      takeCamera,
    ],
    ['a full phone', /Your phone is full/, 'computationFailure', fillPhone],
    ['a refused session', /didn't work/, null, refuse('bodyScan')],
    ['a refused picture', /didn't work/, 'computationFailure', refuse('objectStorage')],
  ])('%s', async (_, text, stateDetails, causeTrouble) => {
    const { pageInFront } = await openCapture({}, causeTrouble);
    await untilSaid(text, 130);
    expect(camera.status()).toBe('off');
    await pass(10);
    expect(remains()).toEqual(NOTHING_REMAINS);
    expect(toldEnds()).toEqual(stateDetails ? [{ state: 'errored', stateDetails }] : []);

    simulatedCloud.service('bodyScan').recover();
    simulatedCloud.service('objectStorage').recover();
    simulatedBodyScan.setComputing({ takesMs: 1000, fails: false });
    camera.inUseElsewhere(false);
    files.setFreeSpace(1e9);
    steps.recover('SoundPlayer.playSoundsWithDuration');
    person.stand('gone');
    person.obey();
    fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
    expect(bodyScansOf('person-maya')).toHaveLength(1);
  });
});

test("who closes the sheet about a failure is one page back, and isn't filmed again", async () => {
  const { pageNames } = await openCapture({}, () => camera.cover(20_000));
  await untilSaid(/can't see you/);
  act(systemBack.press);
  await pass(1);
  expect(pageNames()).toEqual(['Home', 'Hub']);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

test('a phone that has fallen over films nobody for long', async () => {
  await openCapture();
  await untilSaid(STAGES.detecting);
  angle.lean(80);
  await untilSaid(/took too long/, 310);
  await pass(3);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

describe('the capture goes on', () => {
  test('after a hand on the lens, arms that drop and a phone that tips over', async () => {
    const { pageInFront } = await openCapture();
    await untilSaid(STAGES.detecting);
    // Twice the hand is there for a moment, but never for three seconds.
    for (const _ of [1, 2]) {
      camera.cover(2000);
      await pass(2.5);
    }
    await untilSaid(/^2$/);
    person.pose('standing');
    await untilSaid(STAGES.detecting);
    expect(sounds.current()).toBeNull();
    angle.lean(60);
    await untilSaid(/Tilt phone/);
    angle.lean(20);
    person.obey();
    await untilSaid(/^3$/);
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');

    expect(bodyScansOf('person-maya')).toHaveLength(1);
    expect(metrics.values('vbc.twirl.alignmentSuccess', 'Count')).toEqual([1]);
  });

  test("with a phone that can't be levelled", async () => {
    const { pageInFront } = await openCapture({}, () => angle.lean(60));
    await untilSaid(/Tilt phone/);
    for (const name of ['Get help', "Skip, it's not working", 'Next']) {
      fireEvent.click(screen.getByRole('button', { name }));
    }
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
  });

  test('without the fourth picture, and lists the three that came', async () => {
    await openCapture({}, () => camera.skipFrame('rightImage'));
    await untilSaid(STAGES.computing);
    await until(() => bodyScansOf('person-maya').length > 0);
    const assets = bodyScansOf('person-maya')[0]?.assets;
    expect(assets).toMatchObject(
      ['front', 'left', 'back', 'textureMap', 'vertices'].map((descriptor) => ({ descriptor })),
    );
  });

  test.each([
    ['in the background', () => appState.set('background'), () => appState.set('active')],
    ['beneath another page', () => navigate('SettingsHelpPage'), back],
  ])('%s once the turn is over, and then shows its result', async (_, leave, comeBack) => {
    const { pageInFront, pageNames } = await openCapture();
    await untilSaid(STAGES.computing);
    act(leave);
    const { name } = pageInFront();
    await pass(10);
    expect([pageInFront().name, bodyScansOf('person-maya').length]).toEqual([name, 1]);
    act(comeBack);
    await pass(1);
    expect(pageNames()).toEqual(['Home', 'Hub', 'VBCResultPageNavigationWrapper']);
  });

  test.each([
    ['a swipe back', back],
    ["the phone's back button", systemBack.press],
    ['the cross', () => void fireEvent.click(screen.getByRole('button', { name: 'Close' }))],
  ])('without its page, which %s closes once the turn is over', async (_, close) => {
    const { pageNames } = await openCapture();
    await untilSaid(STAGES.computing);
    act(close);
    await pass(10);
    expect(pageNames()).toEqual(['Home', 'Hub']);
    expect(bodyScansOf('person-maya')).toHaveLength(1);
  });
});

describe('a scan that the service refuses keeps its photos for a later try', () => {
  const photos = () => files.paths().filter((path) => path.endsWith('Image.jpg')).length;

  test('unless its person scans again', async () => {
    const { pageInFront } = await openCapture({}, computing({ fails: true }));
    await untilSaid(/didn't work/, 130);
    await pass(10);
    expect([camera.status(), photos(), toldEnds()]).toEqual(['off', 4, []]);

    simulatedBodyScan.setComputing({ takesMs: 1000, fails: false });
    fireEvent.click(screen.getByRole('button', { name: 'Scan again' }));
    await pass(5);
    expect(toldEnds()).toEqual([{ state: 'errored', stateDetails: 'computationFailure' }]);
    expect(photos()).toBe(0);
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
    expect([bodyScansOf('person-maya').length, photos()]).toEqual([1, 4]);
  });

  test('and whoever has left the page hears of it', async () => {
    await openCapture({}, computing({ takesMs: 5000, fails: true }));
    await untilSaid(STAGES.computing);
    act(back);
    await until(() => toastApi.get().toast.some(({ text }) => text.includes("didn't work")), 40);
    await pass(5);
    expect(photos()).toBe(4);
  });
});

describe('a turn is not lost', () => {
  const sessions = () => simulatedBodyScan.sessionsOf('person-maya').length;

  test('by half a minute without a network', async () => {
    const { pageInFront } = await openCapture();
    await untilSaid(STAGES.computing);
    network.goOffline();
    await pass(30);
    network.goOnline();
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
    expect([bodyScansOf('person-maya').length, sessions()]).toEqual([1, 1]);
  });

  function answerOf(name: 'bodyScan' | 'objectStorage' | 'healthData', status: number) {
    const { refuse, recover } = simulatedCloud.service(name);
    return [`${status} from ${name}`, () => refuse(status), recover] as const;
  }

  test.each<readonly [string, () => void, () => void]>([
    ['a long time without a network', () => network.goOffline(), () => network.goOnline()],
    ['a slow service', computing({ takesMs: 90_000 }), computing({ takesMs: 1000 })],
    answerOf('bodyScan', 503),
    answerOf('bodyScan', 401),
    answerOf('bodyScan', 429),
    answerOf('objectStorage', 503),
    answerOf('objectStorage', 403),
    answerOf('healthData', 503),
  ])('by %s: the same photos do for another try', async (_, causeTrouble, mend) => {
    const { pageInFront } = await openCapture({}, () => {});
    await untilSaid(STAGES.turning);
    await pass(3);
    causeTrouble();
    await untilSaid(/photos are kept/, 100);
    mend();
    fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
    await until(() => pageInFront().name === 'VBCResultPageNavigationWrapper');
    expect([bodyScansOf('person-maya').length, sessions()]).toEqual([1, 1]);
  });

  test('by a silent history: its person can go, and finds the scan later', async () => {
    const { pageNames } = await openCapture();
    await untilSaid(STAGES.computing);
    const stop = steps.stopBefore('PutVisualBodyComposition');
    await until(() => steps.stops().some(({ isReached }) => isReached));
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await pass(1);
    expect(pageNames()).toEqual(['Home', 'Hub']);
    stop.goOn();
    await pass(5);
    expect(getVbcScans().size).toBe(1);
  });
});

test('a search that led nowhere tells the session what the camera saw, without its film', async () => {
  await openCapture();
  await untilSaid(STAGES.detecting);
  await pass(0.5);
  act(systemBack.press);
  await pass(5);
  expect(simulatedBodyScan.sessionsOf('person-maya')).toMatchObject([
    { status: { state: 'cancelled' }, assets: { preTwirlCaptureMetadata: {} } },
  ]);
  const [log] = simulatedCloud.service('logUpload').requests();
  expect(log?.body).toMatch(/--> state\(detecting\)[^]*\[Algorithm Metadata\]\n{"preTwirl":/);
});

test('what is left in the cloud of a turn without a connection waits for the next start', async () => {
  await openCapture();
  await untilSaid(STAGES.turning);
  await pass(3);
  network.goOffline();
  act(systemBack.press);
  const [session] = simulatedBodyScan.sessionsOf('person-maya');
  // The application may be killed at any time.
  for (const seconds of [2, 60]) {
    await pass(seconds);
    expect(files.paths()).toEqual([]);
    expect(await listFiles(`${MAYAS_FILES}/pending`)).toMatchObject([{ name: session?.id }]);
  }
});

test.each([
  ['beneath another page', () => navigate('SettingsHelpPage'), back],
  ['in the background', () => appState.set('background'), () => appState.set('active')],
])('nobody is filmed %s, and all begins anew afterwards', async (_, leave, comeBack) => {
  const { pageNames } = await openCapture();
  await untilSaid(STAGES.turning);
  act(leave);
  await pass(5);
  expect(remains()).toEqual(NOTHING_REMAINS);
  act(comeBack);
  await untilSaid(STAGES.detecting);
  expect(pageNames()).toEqual(['Home', 'Hub', 'Page']);
  expect(toldEnds()).toHaveLength(1);
});

test.each<[Stage, number]>([
  ['turning', 0],
  // The files are four photos and a note.
  ['computing', 5],
])('while %s, a capture stops when its person leaves', async (stage, filesLeft) => {
  await openCapture();
  await untilSaid(STAGES[stage]);
  await act(() => Authentication.clearCurrentPersonId());
  await pass(5);
  expect(remains()).toMatchObject({ camera: 'off', scans: [] });
  expect(files.paths()).toHaveLength(filesLeft);
});

describe('a deletion of all scans takes one along', () => {
  async function deleteScans() {
    await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
    await withoutUploads('VBC', () => deleteInCloud());
    await rivuzeVbcManifest.onAppDataDeletionRequested('VBC');
  }

  beforeEach(async () => {
    await openCapture();
    await untilSaid(STAGES.computing);
    act(back);
  });

  test('whose result is still to come', async () => {
    const deletion = deleteScans();
    await pass(10);
    await deletion;
    expect(remains()).toEqual(NOTHING_REMAINS);
  });

  test('whose result comes before the cloud has answered', async () => {
    const answer = steps.stopAfter('StartDataDeletionExecution');
    const deletion = deleteScans();
    await pass(8);
    answer.goOn();
    await pass(1);
    await deletion;
    expect(remains()).toEqual(NOTHING_REMAINS);
    expect(toastApi.get().toast).toEqual([]);
  });

  test('whose result is on its way to the history', async () => {
    const storing = steps.stopBefore('PutVisualBodyComposition');
    await until(() => steps.stops().some(({ isReached }) => isReached));
    const deletion = deleteScans();
    await pass(1);
    storing.goOn();
    await pass(1);
    await deletion;
    expect(remains()).toMatchObject({ files: [], scans: [] });
  });
});

test('without a network a store build keeps the photos of a turn, and no film', async () => {
  await openCapture({}, () => build.setType('store'));
  await untilSaid(STAGES.turning);
  network.goOffline();
  await untilSaid(STAGES.computing);
  await pass(3);
  expect(files.paths().filter((path) => !path.endsWith('Image.jpg'))).toEqual([
    expect.stringContaining('/scan.json'),
  ]);
});

test('who has opened the capture hears how it ended, and leads on from there', async () => {
  const onCaptureEnd = vi.fn<(outcome: string) => void>();
  const { pageNames } = await openCapture({ onCaptureEnd });
  await until(() => onCaptureEnd.mock.calls.length > 0);
  expect([onCaptureEnd.mock.calls, pageNames()]).toEqual([
    [['completed']],
    ['Home', 'Hub', 'Page'],
  ]);
});

test('in a store build no film and no fourth picture leave the phone', async () => {
  await openCapture({}, () => build.setType('store'));
  await until(() => bodyScansOf('person-maya').length > 0);
  await pass(5);
  expect(storedObjects().map(({ key }) => key.replace(/^.*-/, ''))).toEqual([
    'frontImage.jpg',
    'leftImage.jpg',
    'backImage.jpg',
    'preTwirlCaptureMetadata.json',
    'twirlCaptureMetadata.json',
    'textureMap',
    'vertices',
  ]);
  expect(files.paths('/documents/bodyScanCaptures')).toEqual([]);
});
