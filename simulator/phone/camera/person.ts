import { simulatedState } from '#simulator/state';

import { phoneStand } from '../modules/phoneStand';
import type { Pose } from './body';
import { angleOf, changePlay, sceneAt, type Side, type Standing } from './scene';

/** What an application asks of who stands before its camera. */
export type Order =
  | 'stepIn'
  | 'turnRight'
  | 'turnBackwards'
  /** They exercise as the trainer shows it, until they rest. */
  | 'exercise'
  | 'rest'
  | 'putPhoneUp';

const STEP_IN_MS = 800;
const POSE_MS = 1600;
const TURN_MS = 1500;
const BEND_MS = 2000;
/** How often somebody bends who isn't told to stop: more than anybody does in one go. */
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

/** What the application has asked for last. */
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

/** The next angle at which the camera sees that side. A person turns to the right, as they are told. */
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

/** Somebody is looked for, again and again: they come once. */
export function awaitPerson(): void {
  if (!mood.get().isWanted) orderPerson('stepIn');
}

/** The camera is off: who has obeyed it comes back to the phone. */
export function dismissPerson(): void {
  changeMood({ isWanted: false });
  if (mood.get().obeys) changePlay({ stands: [], poses: [] });
}

/** From now on the person does only what they are told here. */
function act(change: () => void) {
  changeMood({ obeys: false });
  change();
}

export const person = {
  /**
   * As at first: steps into the picture, takes the pose, turns when a voice says so, exercises with the
   * trainer and puts a fallen phone up again.
   */
  obey() {
    changeMood({ obeys: true });
    if (phoneStand.isLying(Date.now())) putPhoneUp();
    else goOn();
  },
  isObeying: () => mood.get().obeys,

  stand: (where: Standing) => act(() => changePlay({ stands: [{ at: Date.now(), value: where }] })),
  pose: (how: Pose) => act(() => changePlay({ poses: [{ at: Date.now(), value: how }] })),
  /** Until the camera sees that side. */
  turn: (to: Side, ms = TURN_MS) => act(() => turnTo(nextAngleOf(to), ms)),
  /** The severities are those of the faults in each bend. */
  bend: (times: number, everyMs: number, severities: readonly number[] = []) =>
    act(() => changePlay({ bends: { at: Date.now(), times, everyMs, severities } })),

  /** From now on who obeys makes these mistakes in each repetition. None: flawless. */
  exerciseWith(severities: readonly number[]) {
    changeMood({ form: severities });
    if (mood.get().obeys && mood.get().isExercising) exercise();
  },

  /** What the camera would see now. */
  scene: () => sceneAt(Date.now()),
};
