import { simulatedState } from '#simulator/state';

import { phoneStand } from '../modules/phoneStand';
import type { Pose } from './body';
import { angleOf, changePlay, sceneAt, type Side, type Standing } from './scene';

/** What an application asks the person before its camera to do. */
export type Order =
  | 'stepIn'
  | 'turnRight'
  | 'turnBackwards'
  /** Exercises as the trainer shows it, until told to rest. */
  | 'exercise'
  | 'rest'
  | 'putPhoneUp';

const STEP_IN_MS = 800;
const POSE_MS = 1600;
const TURN_MS = 1500;
const BEND_MS = 2000;
/** How often a person bends unless told to stop. Nobody does as many in one go. */
const MANY_TIMES = 1000;
const PUT_UP_MS = 5000;

const mood = simulatedState(
  'phone.person',
  () => ({
    obeys: true,
    isWanted: false,
    isExercising: false,
    /** How severe each fault is in every bend. */
    form: [] as readonly number[],
  }),
  { fleeting: true },
);

const changeMood = (change: Partial<ReturnType<typeof mood.get>>) =>
  mood.update((before) => ({ ...before, ...change }));

function stepIn(from = Date.now()) {
  if (sceneAt(from).standing === 'inFrame') {
    changePlay({ poses: [{ at: from, value: 'ready' }] });
    return;
  }
  changePlay({
    stands: [{ at: from + STEP_IN_MS, value: 'inFrame' }],
    poses: [{ at: from + POSE_MS, value: 'ready' }],
    turn: { at: from, from: 0, to: 0, ms: 0 },
  });
}

function exercise(from = Date.now()) {
  stepIn(from);
  const severities = mood.get().form;
  changePlay({ bends: { at: from, times: MANY_TIMES, everyMs: BEND_MS, severities } });
}

const rest = () => changePlay({ bends: { at: Date.now(), times: 0, everyMs: 1, severities: [] } });

/** Continues with the application's latest order. */
function goOn(from = Date.now()) {
  const { isExercising, isWanted } = mood.get();
  if (isExercising) exercise(from);
  else if (isWanted) stepIn(from);
}

function putPhoneUp() {
  const upAt = Date.now() + PUT_UP_MS;
  phoneStand.putUpAt(upAt);
  changePlay({ stands: [] });
  goOn(upAt);
}

function turnTo(to: number, ms: number) {
  const now = Date.now();
  changePlay({ turn: { at: now, from: sceneAt(now).turned, to, ms } });
}

/**
 * The next angle at which the camera sees that side. A person turns to the right, as they are told
 * to.
 */
function nextAngleOf(side: Side): number {
  const { turned } = sceneAt(Date.now());
  return turned + ((((angleOf(side) - turned) % 360) + 360) % 360);
}

const OBEYING: Record<Order, () => void> = {
  stepIn,
  turnRight: () => turnTo(sceneAt(Date.now()).turned + 90, TURN_MS),
  turnBackwards: () => turnTo(nextAngleOf('back'), TURN_MS),
  exercise,
  rest,
  putPhoneUp,
};

export function orderPerson(order: Order): void {
  if (order === 'stepIn' || order === 'exercise') changeMood({ isWanted: true });
  if (order === 'exercise' || order === 'rest') changeMood({ isExercising: order === 'exercise' });
  if (mood.get().obeys) OBEYING[order]();
}

/** Lets a person come before the camera. Repeated calls don't bring another. */
export function awaitPerson(): void {
  if (!mood.get().isWanted) orderPerson('stepIn');
}

/**
 * Lets a person who obeys leave the picture and come back to the phone, because the camera is off.
 */
export function dismissPerson(): void {
  changeMood({ isWanted: false });
  if (mood.get().obeys) changePlay({ stands: [], poses: [] });
}

/** Makes the person ignore the application from now on, and do only what the test says. */
function act(change: () => void) {
  changeMood({ obeys: false });
  change();
}

export const person = {
  /**
   * Makes the person obey the application, as at first: they step into the picture, take the pose,
   * turn when a voice says so, exercise with the trainer and put a fallen phone up again.
   */
  obey() {
    changeMood({ obeys: true });
    if (phoneStand.isLying(Date.now())) putPhoneUp();
    else goOn();
  },
  isObeying: () => mood.get().obeys,

  stand: (where: Standing) => act(() => changePlay({ stands: [{ at: Date.now(), value: where }] })),
  pose: (how: Pose) => act(() => changePlay({ poses: [{ at: Date.now(), value: how }] })),
  /** Turns the person until the camera sees that side. */
  turn: (to: Side, ms = TURN_MS) => act(() => turnTo(nextAngleOf(to), ms)),
  /** Bends the knees that many times. The severities are those of the faults in each bend. */
  bend: (times: number, everyMs: number, severities: readonly number[] = []) =>
    act(() => changePlay({ bends: { at: Date.now(), times, everyMs, severities } })),

  /** Sets the mistakes in each repetition of a person who obeys. Without any, they are flawless. */
  exerciseWith(severities: readonly number[]) {
    changeMood({ form: severities });
    if (mood.get().obeys && mood.get().isExercising) exercise();
  },

  /** What the camera would see now. */
  scene: () => sceneAt(Date.now()),
};
