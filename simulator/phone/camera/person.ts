import { simulatedState } from '#simulator/state';

import type { Pose } from './body';
import { angleOf, changePlay, sceneAt, type Side, type Standing } from './scene';

/** What an application asks of who stands before its camera. */
export type Order = 'stepIn' | 'turnRight' | 'turnBackwards';

const STEP_IN_MS = 800;
const POSE_MS = 1600;
const TURN_MS = 1500;

const mood = simulatedState('phone.person', () => ({ obeys: true, isWanted: false }), {
  fleeting: true,
});

const changeMood = (change: Partial<ReturnType<typeof mood.get>>) =>
  mood.update((before) => ({ ...before, ...change }));

function stepIn() {
  const now = Date.now();
  if (sceneAt(now).standing !== 'gone') {
    changePlay({ poses: [{ at: now, value: 'ready' }] });
    return;
  }
  changePlay({
    stands: [{ at: now + STEP_IN_MS, value: 'inFrame' }],
    poses: [{ at: now + POSE_MS, value: 'ready' }],
    turn: { at: now, from: 0, to: 0, ms: 0 },
  });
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
};

export function orderPerson(order: Order): void {
  if (order === 'stepIn') changeMood({ isWanted: true });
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
  /** As at first: steps into the picture, takes the pose, and turns when a voice says so. */
  obey() {
    changeMood({ obeys: true });
    if (mood.get().isWanted) stepIn();
  },
  isObeying: () => mood.get().obeys,

  stand: (where: Standing) => act(() => changePlay({ stands: [{ at: Date.now(), value: where }] })),
  pose: (how: Pose) => act(() => changePlay({ poses: [{ at: Date.now(), value: how }] })),
  /** Until the camera sees that side. */
  turn: (to: Side, ms = TURN_MS) => act(() => turnTo(nextAngleOf(to), ms)),
  /** The severities are those of the faults in each bend. */
  bend: (times: number, everyMs: number, severities: readonly number[] = []) =>
    act(() => changePlay({ bends: { at: Date.now(), times, everyMs, severities } })),

  /** What the camera would see now. */
  scene: () => sceneAt(Date.now()),
};
