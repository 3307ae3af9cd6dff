import type { CameraPictureEvents } from '#native';
import { simulatedState, subscribeToSimulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from '../modules/appState';
import { permissions } from '../modules/permissions';
import { dismissPerson } from './person';
import { changePlay, type Scene, sceneAt } from './scene';

export type CameraLoss = 'NO_PERMISSION' | 'IN_USE' | 'CLOSED';

/** The feature that has the camera. There is one at a time. */
export interface CameraOwner {
  name: string;
  /** Called ten times a second, while the camera is on. */
  see(scene: Scene, now: number): void;
  lose(reason: CameraLoss): void;
}

interface Camera {
  status: 'off' | 'opening' | 'on' | 'recording';
  owner: CameraOwner | null;
}

const OPENING_MS = 300;
const PICTURE_MS = 100;
const OFF: Camera = { status: 'off', owner: null };

const camera = simulatedState<Camera>('phone.camera', () => OFF, { fleeting: true });
const isUsedElsewhere = simulatedState('phone.camera.elsewhere', () => false, { fleeting: true });

const { emit } = simulateModule<object, CameraPictureEvents>('CameraPicture', {});

export const hasCamera = (owner: CameraOwner) => camera.get().owner === owner;

function turnOff() {
  camera.set(OFF);
  emit('picture', { points: [], light: 0 });
  dismissPerson();
}

function findObstacle(): CameraLoss | undefined {
  if (permissions.statusOf('camera') !== 'granted') return 'NO_PERMISSION';
  if (appState.current() === 'background') return 'CLOSED';
  return isUsedElsewhere.get() ? 'IN_USE' : undefined;
}

function lose(reason: CameraLoss) {
  const { owner } = camera.get();
  if (!owner) return;
  turnOff();
  owner.lose(reason);
}

type Watcher = (scene: Scene, now: number, isFirst: boolean) => void;

const watchers = new Set<Watcher>();

/** Calls a watcher with each picture, whoever has the camera. The first since it was opened is marked. */
export function watchCamera(watcher: Watcher): void {
  watchers.add(watcher);
}

function film(owner: CameraOwner) {
  let isFirst = true;
  const timer = setInterval(() => {
    if (!hasCamera(owner)) {
      clearInterval(timer);
      return;
    }
    const now = Date.now();
    const scene = sceneAt(now);
    const points = scene.points.map(({ place: [x, y], confidence }) => ({ x, y, confidence }));
    emit('picture', { points, light: scene.light });
    owner.see(scene, now);
    for (const watch of watchers) watch(scene, now, isFirst);
    isFirst = false;
  }, PICTURE_MS);
}

/** Opens the camera for a feature. If it refuses, it calls `lose`, too. */
export async function openCamera(owner: CameraOwner): Promise<void> {
  if (camera.get().owner) {
    owner.lose('IN_USE');
    return;
  }
  camera.set({ status: 'opening', owner });
  try {
    await takeStep(`Camera.open ${owner.name}`, async () => {
      await new Promise((resolve) => setTimeout(resolve, OPENING_MS));
    });
  } catch {
    if (hasCamera(owner)) lose('IN_USE');
    return;
  }
  if (!hasCamera(owner)) return;

  const obstacle = findObstacle();
  if (obstacle) {
    lose(obstacle);
    return;
  }
  camera.set({ status: 'on', owner });
  film(owner);
}

export function closeCamera(owner: CameraOwner): void {
  if (hasCamera(owner)) turnOff();
}

export function setRecording(owner: CameraOwner, isRecording: boolean): void {
  if (!hasCamera(owner) || camera.get().status === 'opening') return;
  camera.set({ status: isRecording ? 'recording' : 'on', owner });
}

onKill(() => {
  if (camera.get().owner) turnOff();
});

// Takes the camera from an application that may no longer use it, as in the background.
subscribeToSimulatedState(() => {
  const { status } = camera.get();
  const obstacle = status === 'on' || status === 'recording' ? findObstacle() : undefined;
  if (obstacle) lose(obstacle);
});

/** What will go wrong in the next body scan. */
const fate = simulatedState(
  'phone.camera.fate',
  () => ({ exposureDelayMs: 0, skippedSides: [] as readonly string[], endsTurnEarly: false }),
  { fleeting: true },
);

type Fate = ReturnType<typeof fate.get>;

export const fateOfCamera = fate.get;
export const changeFate = (change: Partial<Fate>) =>
  fate.update((before) => ({ ...before, ...change }));

export const cameraControls = {
  status: () => camera.get().status,
  /** The feature that has the camera. */
  owner: () => camera.get().owner?.name ?? null,

  /** Covers the lens with a hand for that long. */
  cover: (ms: number) => changePlay({ coveredUntil: Date.now() + ms }),
  /** Delays the exposure's adjustment by that much. With Infinity, it never comes. */
  delayExposure: (ms: number) => changeFate({ exposureDelayMs: ms }),
  /** Drops the next frame of that side ("leftImage"). */
  skipFrame: (side: string) => changeFate({ skippedSides: [...fate.get().skippedSides, side] }),
  /** Ends the turn after the frame that has come, or after the first. */
  endTurnEarly: () => changeFate({ endsTurnEarly: true }),
  /** Lets another application take the camera, or give it back. */
  inUseElsewhere: (isUsed = true) => isUsedElsewhere.set(isUsed),
  isUsedElsewhere: () => isUsedElsewhere.get(),
};
