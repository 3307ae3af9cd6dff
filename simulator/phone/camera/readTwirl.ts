import type { TwirlFeedback } from '#native';

import type { BodyPointName } from './body';
import type { Scene } from './scene';

/** How long a person may be cut off, because somebody who walks past is, too. */
export const CUT_OFF_MS = 2000;

const BELOW_KNEES: readonly BodyPointName[] = ['rightAnkle', 'leftAnkle'];

/** Reads the scene as the body scan does. With `toKnees`, the feet may be out of the picture. */
export function readTwirl(scene: Scene, toKnees: boolean): TwirlFeedback {
  if (scene.light < 0.2) return 'cameraOcclusion';

  const wanted = scene.points.filter(({ name }) => !toKnees || !BELOW_KNEES.includes(name));
  const seen = wanted.filter(({ confidence }) => confidence > 0.5);
  if (seen.length === 0) return 'searching';
  if (seen.length < wanted.length) return 'phonePlacement';
  return scene.pose === 'ready' && scene.facing === 'front' ? 'poseFound' : 'searching';
}
