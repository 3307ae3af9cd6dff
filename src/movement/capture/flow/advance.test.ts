import { describe, expect, test } from 'vitest';

import { ExerciseStatus } from '../../base/enums';
import { advance } from './advance';
import { type CaptureState, INITIAL_STATE } from './CaptureState';
import { timersOf } from './timersOf';
import type { CaptureEvent, Effect } from './vocabulary';

const { POSITIONING, POSE_CHECK, CAPTURE, SUCCESS, END, AUTOPAUSE_POSITIONING, APP_INACTIVE } =
  ExerciseStatus;

/** Events are written for the session and the take that run when they come, unless they name another. */
type Step = CaptureEvent['type'] | (Partial<CaptureEvent> & Pick<CaptureEvent, 'type'>);

const DATA: Partial<Record<CaptureEvent['type'], object>> = {
  sessionStarted: { exercisesTotal: 3 },
  left: { by: 'app' },
  returned: { by: 'app' },
};
const OF_TAKE = ['captureStartPassed', 'captureEndPassed', 'guideEnded', 'recordingStopped'];
const OF_SESSION = [
  ...OF_TAKE,
  'sessionStarted',
  'uploadsMoved',
  'exerciseUploaded',
  'exerciseLost',
  'sessionEnded',
  'assessmentRejected',
  'failed',
];

function toEvent(step: Step, { session, take }: CaptureState): CaptureEvent {
  const event = typeof step === 'string' ? { type: step } : step;
  const ids = {
    ...(OF_SESSION.includes(event.type) && { session }),
    ...(OF_TAKE.includes(event.type) && { take }),
  };
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- What is missing is filled in here.
  return { ...ids, ...DATA[event.type], ...event } as CaptureEvent;
}

/** Plays a series of events. Gives the state and everything that was to be done on the way. */
function play(steps: readonly Step[], from: CaptureState = INITIAL_STATE) {
  let state = from;
  const effects: Effect[] = [];
  for (const step of steps) {
    const next = advance(state, toEvent(step, state));
    state = next.state;
    effects.push(...next.effects);
  }
  const told = effects.filter(({ type }) => type !== 'report');
  return { state, effects: told, types: told.map(({ type }) => type) };
}

const after = (...steps: Step[]) => play(steps).state;

const FILM: Step[] = ['captureStartPassed', 'guideEnded', 'recordingStopped'];
const TO_CAPTURE: Step[] = ['opened', 'sessionStarted', 'aligned', 'poseVerified'];
const uploaded = (index: number): Step => ({ type: 'exerciseUploaded', index });

const positioning = after('opened', 'sessionStarted');
const posing = after('opened', 'sessionStarted', 'aligned');
const guiding = after(...TO_CAPTURE);
const filming = after(...TO_CAPTURE, ...FILM, 'captureStartPassed');
const stopping = after(...TO_CAPTURE, ...FILM, 'captureStartPassed', 'guideEnded');
const levelling = after(...TO_CAPTURE, ...FILM, 'captureStartPassed', 'tilted');
const filmed = after(...TO_CAPTURE, ...FILM, ...FILM, ...FILM);
const allUp = play([uploaded(0), uploaded(1), uploaded(2)], filmed).state;
const ended = play(['sessionEnded'], allUp).state;

const BEFORE_END = { positioning, posing, guiding, filming, stopping, levelling };

test('an assessment runs from its first levelling to its result', () => {
  expect(Object.values(BEFORE_END).map(({ status }) => status)).toEqual([
    POSITIONING,
    POSE_CHECK,
    CAPTURE,
    CAPTURE,
    SUCCESS,
    AUTOPAUSE_POSITIONING,
  ]);
  const { state, effects } = play([
    ...TO_CAPTURE,
    ...FILM,
    uploaded(0),
    ...FILM,
    ...FILM,
    uploaded(1),
    uploaded(2),
    'sessionEnded',
    'farewellShown',
  ]);
  expect(state.hasLeft).toBe(true);
  expect(effects.filter(({ type }) => type === 'commitTake')).toHaveLength(3);
  expect(effects.filter(({ type }) => type === 'endSession')).toEqual([
    { type: 'endSession', session: 1 },
  ]);
  expect(effects.slice(-3)).toEqual([
    { type: 'awaitResult' },
    { type: 'releaseCamera' },
    { type: 'leave', exit: { to: 'caller', status: 'completed' } },
  ]);
});

describe('an exercise that is interrupted is filmed again, and only that one', () => {
  test.each<[string, CaptureState, Step]>([
    ['a toppled phone', filming, 'tilted'],
    ['a toppled phone, with the film being closed', stopping, 'tilted'],
    ['a refused call', play(['callIncoming'], filming).state, 'notificationEnded'],
    ['an alarm', filming, 'notificationEnded'],
  ])('after %s', (_, state, event) => {
    const { session, take } = state;
    const interrupted = play([event], state);
    expect(interrupted.effects).toContainEqual({ type: 'abandonTake', session, take });
    expect(interrupted.types).not.toContain('cancelSession');

    const late: Step[] = [
      { type: 'recordingStopped', take },
      { type: 'guideEnded', take },
      { type: 'failed', take, reason: 'failed_start_exercise' },
    ];
    expect(play(late, interrupted.state)).toEqual({
      state: interrupted.state,
      effects: [],
      types: [],
    });

    const again = play(['levelled', 'aligned', 'captureStartPassed'], interrupted.state);
    expect(again.state).toMatchObject({
      status: CAPTURE,
      exercisesDone: 1,
      isInCaptureTwice: true,
      exercisesWithLevelerAutopause: [1],
    });
    expect(again.effects.at(-1)).toEqual({
      type: 'startTake',
      session,
      take: again.state.take,
      index: 1,
    });
    expect(again.state.take).toBeGreaterThan(take);
  });

  test('a notification before the pose check leads there, and not past it', () => {
    for (const state of [positioning, posing]) {
      expect(play(['notificationEnded', 'aligned'], state).state.status).toBe(POSE_CHECK);
    }
  });

  test('a phone that is picked up after the last exercise does no harm', () => {
    const last = play(['recordingStopped', 'captureStartPassed', 'captureEndPassed'], stopping);
    expect(last.types.at(-1)).toBe('stopWatching');
    expect(play(['captureEndPassed', 'tilted'], last.state).types).toEqual([]);
    expect(play(['tilted', 'guideEnded', 'recordingStopped'], last.state).state.status).toBe(END);
  });
});

describe('the phone at the end of its levelling', () => {
  test('has moved meanwhile: it begins anew, unless nobody judges it any more', () => {
    const moved = play(['tilted', 'aligned'], positioning).state;
    expect(moved).toMatchObject({ status: POSITIONING, levelling: positioning.levelling + 1 });
    expect(play(['levelled', 'aligned'], moved).state.status).toBe(POSE_CHECK);

    const skipped = play(['tilted', 'alignmentSkipped', 'aligned', 'tilted'], positioning);
    expect(skipped.state.status).toBe(POSE_CHECK);
    expect(play(['poseVerified', 'tilted'], skipped.state).state.status).toBe(CAPTURE);
    // The next session checks the angle again.
    const next = play(['left', 'returned'], skipped.state);
    expect(next.state).toMatchObject({ isLevelerSkipped: false, isAngleWatched: true });
  });
});

describe('whoever was away begins from the beginning, once', () => {
  const gone: Step[][] = [
    ['left', 'returned'],
    [
      { type: 'left', by: 'page' },
      { type: 'returned', by: 'page' },
    ],
    ['callIncoming', 'callConnected', 'notificationEnded'],
    // An answered call also counts as another application, and ends twice.
    ['callIncoming', 'callConnected', 'left', 'notificationEnded', 'returned'],
    ['callIncoming', 'callConnected', 'left', 'returned', 'notificationEnded'],
    // The phone reports some events twice.
    ['left', 'left', 'returned', 'returned'],
  ];

  test.each(Object.entries(BEFORE_END))('%s', (_, state) => {
    for (const steps of gone) {
      const away = play(steps.slice(0, -1), state);
      expect(away.types.filter((type) => type === 'cancelSession')).toHaveLength(1);

      const back = play(steps, state);
      expect(back.effects.filter(({ type }) => type === 'startSession')).toEqual([
        { type: 'startSession', session: state.session + 1 },
      ]);
      expect(back.state).toMatchObject({
        status: POSITIONING,
        sessionPhase: 'starting',
        exercisesDone: 0,
        isFilming: false,
        isInCaptureTwice: false,
        hasPassedPoseCheck: false,
        away: [],
      });
      // Late answers for the old session.
      const late: Step[] = [
        { type: 'sessionStarted', session: state.session, exercisesTotal: 3 },
        { type: 'exerciseUploaded', session: state.session, index: 0 },
        { type: 'failed', session: state.session, reason: 'failed_start_session' },
      ];
      expect(play(late, back.state).state).toBe(back.state);
    }
  });

  test('being there without having been away changes nothing', () => {
    for (const state of Object.values(BEFORE_END))
      expect(play(['returned'], state).state).toBe(state);
  });

  test('a notification that ends in the background leaves them there', () => {
    const away = play(['left', 'callIncoming', 'notificationEnded'], filming);
    expect(away.state.status).toBe(APP_INACTIVE);
  });
});

describe('without a network', () => {
  const offline = (reason: 'failed_start_session' | 'failed_start_exercise'): Step => ({
    type: 'failed',
    reason,
    cause: 'unreachable',
  });
  const retry: Step = { type: 'tryAgainPressed', isOnline: true };

  test('a session that could not start is started by the next try, as often as it takes', () => {
    let state = after('opened', 'aligned', 'poseVerified');
    for (const _ of [1, 2]) {
      const failed = play([offline('failed_start_session')], state);
      expect(failed.state).toMatchObject({
        status: APP_INACTIVE,
        networkIssue: 'failed_start_session',
      });
      expect(failed.types).not.toContain('leave');
      const again = play([retry], failed.state);
      expect(again.types).toContain('startSession');
      state = again.state;
    }
    expect(play(['sessionStarted', 'aligned', 'poseVerified'], state).state.status).toBe(CAPTURE);
  });

  test('what is filmed is kept while the person looks for one, and the exercise begins again', () => {
    const { session, take } = filming;
    const failed = play([offline('failed_start_exercise')], filming);
    expect(failed.effects).toContainEqual({ type: 'abandonTake', session, take });

    // The network's switch is outside the application, and the network may be back before the
    // person is.
    const searching = play(
      [
        { type: 'networkChanged', isOnline: false },
        { type: 'tryAgainPressed', isOnline: false },
        'left',
        'returned',
      ],
      failed.state,
    );
    expect(searching.types).toEqual(['showNetworkToast']);
    const found: Step[] = ['left', { type: 'networkChanged', isOnline: true }, retry, 'returned'];
    for (const steps of [[retry], found]) {
      const again = play([...steps, 'aligned', 'captureStartPassed'], searching.state).state;
      expect(again).toMatchObject({
        session,
        status: CAPTURE,
        exercisesDone: 1,
        isInCaptureTwice: true,
        networkIssue: undefined,
      });
    }

    const { types } = play(['giveUpPressed'], searching.state);
    expect(types).toEqual(expect.arrayContaining(['cancelSession', 'leave']));
  });

  test('the exercises wait for a session that is late', () => {
    const waiting = play(['opened', 'aligned', 'poseVerified', 'poseVerified']);
    expect(waiting.state.status).toBe(POSE_CHECK);
    expect(waiting.types.filter((type) => type === 'uploadPose')).toHaveLength(1);
    expect(play(['sessionStarted'], waiting.state)).toMatchObject({
      state: { status: CAPTURE },
      types: ['prepareTake'],
    });
    // If the phone falls over meanwhile, the pose check has to be repeated.
    expect(
      play(['tilted', 'levelled', 'aligned', 'sessionStarted'], waiting.state).state.status,
    ).toBe(POSE_CHECK);
  });
});

describe('when all is filmed', () => {
  test('neither calls nor the background nor a toppled phone ends it', () => {
    const through = play(
      [
        'callIncoming',
        'callConnected',
        'left',
        'notificationEnded',
        'returned',
        'notificationEnded',
        'tilted',
        { type: 'networkChanged', isOnline: false },
        { type: 'tryAgainPressed', isOnline: true },
        'giveUpPressed',
        { type: 'networkChanged', isOnline: true },
      ],
      filmed,
    );
    expect(through.state).toMatchObject({ status: END, sessionPhase: 'running', exercisesDone: 3 });
    expect(through.types.filter((type) => type !== 'silence')).toEqual([]);
  });

  test('an exercise counts once, and the session ends once when nothing more is to come', () => {
    const twice = play([uploaded(0), uploaded(0), uploaded(1)], filmed);
    expect(twice.state.exercisesUploaded).toEqual([0, 1]);
    expect(twice.types).not.toContain('endSession');
    const lost = play([{ type: 'exerciseLost', index: 2 }, 'uploadsStalled'], twice.state);
    expect(lost.types).toEqual(['endSession']);
  });

  test('uploads only stand still while they could go on', () => {
    const running = (...steps: Step[]) =>
      timersOf(play(steps, filmed).state).map(({ name }) => name);
    expect([filming, allUp].flatMap(timersOf)).toEqual([]);
    expect([running(), running('uploadsMoved')]).toEqual([['0'], ['1']]);
    const waiting: Step[] = ['left', 'callConnected', { type: 'networkChanged', isOnline: false }];
    for (const step of waiting) expect(running(step)).toEqual([]);
    const stalled = play(['uploadsStalled'], filmed);
    expect(stalled.types).toEqual(['tellLate', 'showSendingToast', 'leave']);
    expect(timersOf(stalled.state)).toEqual([]);
  });

  test('a service that could not be told of the end is told once the network is back', () => {
    const untold = play(
      [
        { type: 'networkChanged', isOnline: false },
        { type: 'failed', reason: 'failed_end_session', cause: 'unreachable' },
      ],
      allUp,
    );
    expect(untold.types).toEqual([]);
    expect(play([{ type: 'networkChanged', isOnline: true }], untold.state).types).toEqual([
      'endSession',
    ]);
  });

  test('what is filmed goes up also without its page, and its result is waited for', () => {
    const up: Step[] = [uploaded(0), uploaded(1), uploaded(2), 'sessionEnded'];
    expect(play(['closed', ...up], filmed)).toMatchObject({
      state: { hasLeft: true },
      types: [
        'tellLate',
        'checkSession',
        'checkSession',
        'checkSession',
        'endSession',
        'awaitResult',
      ],
    });
    expect(play(['closed', 'sessionEnded'], allUp).types).toEqual(['tellLate', 'awaitResult']);
    expect(play(['closed'], ended).types).toEqual(['awaitResult']);
    expect(play(['closed', 'personChanged'], filmed).types).toEqual(['tellLate', 'suspendSession']);
    // Another assessment may be running by now.
    expect(play(['closed', 'assessmentRejected'], filmed).types).toEqual([
      'tellLate',
      'failSession',
      'tellNoResult',
    ]);
  });

  test('whoever closes the page only leaves it, once, and who deletes the films is asked nothing more', () => {
    for (const state of [filmed, allUp]) {
      const left = play(['cancelPressed', 'cancelPressed', 'closed'], state);
      expect(left.types).toEqual(['tellLate', 'showSendingToast', 'leave']);
      expect(left.effects.at(-1)).toMatchObject({ exit: { status: 'canceled' } });
      expect(left.state.hasLeft).toBe(false);
    }
    expect(play(['deletePressed'], filmed).types).toContain('cancelSession');
    // By then the service has the films.
    expect(play(['deletePressed'], allUp).types).toEqual([]);
  });

  test('the farewell waits for the end, and back then finishes as it does', () => {
    expect(play(['farewellShown'], allUp).types).toEqual([]);
    const { types, effects } = play(['cancelPressed', 'cancelPressed', 'farewellShown'], ended);
    expect(types).toEqual(['awaitResult', 'releaseCamera', 'leave']);
    expect(effects.at(-1)).toMatchObject({ exit: { status: 'completed' } });
  });
});

describe('the page is left once, and the service hears it once', () => {
  const caller = (status: string) => ({ to: 'caller', status });
  const exits: [Step, string, object][] = [
    ['cancelPressed', 'cancelSession', caller('canceled')],
    ['backToSetupPressed', 'cancelSession', { to: 'setup', serverErrorModal: false }],
    ['assessmentRejected', 'failSession', { to: 'setup', serverErrorModal: true }],
    [{ type: 'failed', reason: 'missing_camera' }, 'failSession', caller('error')],
  ];

  test.each(Object.entries({ ...BEFORE_END, filmed }))('%s', (name, state) => {
    for (const [step, ending, exit] of exits.slice(name === 'filmed' ? 1 : 0)) {
      const { types, effects, state: left } = play([step], state);
      expect(effects.at(-1)).toEqual({ type: 'leave', exit });
      expect(types).toEqual(expect.arrayContaining([ending, 'stopWatching', 'releaseCamera']));

      const late = [step, 'cancelPressed', 'closed', 'left', 'returned', 'opened'] as const;
      expect(play(late, left)).toMatchObject({ state: left, types: [] });
    }
  });

  test.each(Object.entries(BEFORE_END))('%s, with its page taken away', (_, state) => {
    const closed = play(['closed', 'cancelPressed'], state).types;
    expect(closed).toEqual(expect.arrayContaining(['cancelSession', 'releaseCamera']));
    expect(closed).not.toContain('leave');
  });

  test('a minute of doing nothing leads to the page that asks', () => {
    for (const state of [positioning, posing, levelling]) {
      expect(play(['idled'], state).effects.at(-1)).toEqual({
        type: 'leave',
        exit: { to: 'timeout' },
      });
    }
  });

  test('a change of person leaves what is filmed to its end to its own person', () => {
    const left = { to: 'caller', status: 'canceled' };
    for (const state of [filming, filmed, ended]) {
      const { effects, types } = play(['personChanged'], state);
      expect(effects.at(-1)).toEqual({ type: 'leave', exit: left });
      expect(types.includes('cancelSession')).toBe(state === filming);
    }
  });

  test('a full phone is told of', () => {
    const full: Step = { type: 'failed', reason: 'failed_stop_recording', cause: 'fullPhone' };
    expect(play([full], stopping).types).toContain('showFullPhoneToast');
  });
});

test('a pose is reported once, and as a time-out if the person was helped', () => {
  const outcomes = (...steps: Step[]) =>
    play(steps, posing).effects.flatMap((effect) =>
      effect.type === 'uploadPose' ? effect.outcome : [],
    );
  expect(outcomes('poseVerified')).toEqual(['SUCCESS']);
  expect(outcomes('helpShown', 'helpShown', 'poseVerified')).toEqual(['TIMEOUT']);
  // Each pose check is separate.
  expect(outcomes('helpShown', 'tilted', 'levelled', 'aligned', 'poseVerified')).toEqual([
    'TIMEOUT',
    'SUCCESS',
  ]);
});

test('a guide video that ends without a film is no exercise', () => {
  expect(play(['guideEnded'], guiding).effects).toContainEqual({
    type: 'failSession',
    session: 1,
    reason: 'missing_exercise_info',
  });
});

test('the camera looks for a person only until they stand where they should', () => {
  const { types } = play(TO_CAPTURE);
  expect(types.indexOf('ignorePerson')).toBeGreaterThan(types.indexOf('uploadPose'));
});
