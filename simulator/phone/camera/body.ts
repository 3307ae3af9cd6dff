/** The body points, in the order in which every detector answers them. */
export const bodyPointNames = [
  'top',
  'neck',
  'rightShoulder',
  'rightElbow',
  'rightWrist',
  'leftShoulder',
  'leftElbow',
  'leftWrist',
  'rightHip',
  'rightKnee',
  'rightAnkle',
  'leftHip',
  'leftKnee',
  'leftAnkle',
] as const;

export type BodyPointName = (typeof bodyPointNames)[number];

/** A place as fractions of the picture. */
export type Place = readonly [x: number, y: number];

/** How a person stands. "ready" is the pose of a body scan: arms and feet apart. */
export type Pose = 'standing' | 'ready' | 'armsUp';

/** The points of half a body: how far to the side, and how far down. */
interface Half {
  shoulder: Place;
  elbow: Place;
  wrist: Place;
  hip: Place;
  knee: Place;
  ankle: Place;
}

const LEGS = { hip: [0.05, 0.53], knee: [0.05, 0.71], ankle: [0.05, 0.89] } as const;

const HALVES: Record<Pose, Half> = {
  standing: { shoulder: [0.08, 0.27], elbow: [0.1, 0.4], wrist: [0.1, 0.52], ...LEGS },
  ready: {
    shoulder: [0.08, 0.27],
    elbow: [0.15, 0.38],
    wrist: [0.22, 0.48],
    hip: [0.05, 0.53],
    knee: [0.075, 0.71],
    ankle: [0.1, 0.89],
  },
  armsUp: { shoulder: [0.08, 0.27], elbow: [0.15, 0.18], wrist: [0.12, 0.08], ...LEGS },
};

const MIDDLE = 0.5;
const HEAD: Place = [0, 0.13];
const NECK: Place = [0, 0.23];
/** How far the hips sink in a full bend. */
const DEPTH = 0.16;

interface Bearing {
  pose: Pose;
  /** How far the person has turned to their right, in degrees. At 0 they face the camera. */
  turned: number;
  /** How far the knees are bent, from 0, upright, to 1, fully. */
  bent: number;
}

/** The place of each body point, for a person in the middle of the picture. */
export function placeBody({ pose, turned, bent }: Bearing): Record<BodyPointName, Place> {
  const half = HALVES[pose];
  const width = Math.cos((turned * Math.PI) / 180);

  function place([aside, down]: Place, side: -1 | 0 | 1, part: 'upper' | 'knee' | 'foot'): Place {
    const sinks = { upper: DEPTH, knee: DEPTH / 3, foot: 0 }[part];
    const spreads = part === 'knee' ? 0.05 * bent : 0;
    return [MIDDLE + side * (aside + spreads) * width, down + sinks * bent];
  }

  // The camera sees a person's right half on its left.
  return {
    top: place(HEAD, 0, 'upper'),
    neck: place(NECK, 0, 'upper'),
    rightShoulder: place(half.shoulder, -1, 'upper'),
    rightElbow: place(half.elbow, -1, 'upper'),
    rightWrist: place(half.wrist, -1, 'upper'),
    leftShoulder: place(half.shoulder, 1, 'upper'),
    leftElbow: place(half.elbow, 1, 'upper'),
    leftWrist: place(half.wrist, 1, 'upper'),
    rightHip: place(half.hip, -1, 'upper'),
    rightKnee: place(half.knee, -1, 'knee'),
    rightAnkle: place(half.ankle, -1, 'foot'),
    leftHip: place(half.hip, 1, 'upper'),
    leftKnee: place(half.knee, 1, 'knee'),
    leftAnkle: place(half.ankle, 1, 'foot'),
  };
}
