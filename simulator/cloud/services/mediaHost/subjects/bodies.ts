/*
 * Turns a few strokes and a circle into people in different poses. Each pose is given to
 * `drawBody` once, when the module loads, and becomes a function that waits for the tones, so one
 * pose can be drawn in the colors of any subject. Such a function can be used as a drawing by
 * itself or be handed to `camera` in `things.ts`. Paths give the middle of a limb, and y grows
 * downwards.
 */
import type { Tones } from './tones';

/** Flat shapes without a face, on a canvas of 240 by 180. They stand on the line at 150. */
interface Pose {
  legs: string;
  trunk: string;
  arms: string;
  head: readonly [x: number, y: number];
  /** What the person in this pose holds. */
  with?: (tones: Tones) => string;
}

const ROUND = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

/**
 * The order is the depth: what the person holds covers legs and trunk, but the arms lie over it,
 * so hands seem to grip. Without a thing the entry is undefined, which `join` writes as nothing.
 * Stroke widths count in the poses: a foot at 144 with half of 13 below it ends at 150.5, on the
 * line.
 */
const drawBody =
  ({ legs, trunk, arms, head: [x, y], with: drawThing }: Pose) =>
  (tones: Tones) =>
    [
      `<path d="${legs}" ${ROUND} stroke="${tones.dark}" stroke-width="13"/>`,
      `<path d="${trunk}" ${ROUND} stroke="${tones.main}" stroke-width="24"/>`,
      drawThing?.(tones),
      `<path d="${arms}" ${ROUND} stroke="${tones.main}" stroke-width="9"/>`,
      `<circle cx="${x}" cy="${y}" r="10" fill="${tones.accent}"/>`,
    ].join('');

/**
 * Goes from hip to shoulders. The round end adds 12 above 68, so a head at 42 with its radius of
 * 10 leaves a gap of 4 as a neck.
 */
const UPRIGHT = 'M120 98V68';
const APART = 'M106 144L114 104M134 144L126 104';

/**
 * One stroke makes both legs: up from the standing foot to the hip, out to the knee and back to
 * the other leg.
 */
export const tree = drawBody({
  legs: 'M120 144V104L146 116L126 128',
  trunk: UPRIGHT,
  arms: 'M111 62Q98 36 118 16M129 62Q142 36 122 16',
  head: [120, 42],
});

export const warrior = drawBody({
  legs: 'M116 106L150 112V144M116 106L74 144',
  trunk: 'M116 98V70',
  arms: 'M60 66H172',
  head: [116, 40],
});

/**
 * The hips at 84 are the highest point, and the head hangs below the trunk, between arms and legs.
 */
export const downwardDog = drawBody({
  legs: 'M166 144L134 84',
  trunk: 'M128 84L104 104',
  arms: 'M98 108L72 144',
  head: [104, 130],
});

export const seated = drawBody({
  legs: 'M80 142Q120 118 160 142',
  trunk: 'M120 118V88',
  arms: 'M111 82Q90 102 88 130M129 82Q150 102 152 130',
  head: [120, 60],
});

/**
 * Legs and trunk have nearly the same slope, about one down for two along, which makes the body
 * look straight.
 */
export const plank = drawBody({
  legs: 'M176 142L132 120',
  trunk: 'M124 116L94 102',
  arms: 'M88 104V144',
  head: [70, 90],
});

export const vSit = drawBody({
  legs: 'M118 138L168 92',
  trunk: 'M112 134L92 104',
  arms: 'M94 98L142 90',
  head: [78, 80],
});

/**
 * The feet end at 138, so even with the stroke's width they stay over 5 above the line: the jump
 * is in the air.
 */
export const starJump = drawBody({
  legs: 'M92 138L113 104M148 138L127 104',
  trunk: UPRIGHT,
  arms: 'M111 62L82 32M129 62L158 32',
  head: [120, 40],
});

export const squat = drawBody({
  legs: 'M116 144L138 120L102 112',
  trunk: 'M104 104L118 78',
  arms: 'M122 74L160 78',
  head: [130, 52],
});

export const runner = drawBody({
  legs: 'M116 104L144 110L140 140M116 104L106 130L78 132',
  trunk: 'M116 96L126 70',
  arms: 'M130 66L144 86L162 76M120 64L98 72L92 92',
  head: [136, 42],
});

export const walker = drawBody({
  legs: 'M120 104L134 124L138 144M120 104L110 126L94 144',
  trunk: 'M120 98L122 68',
  arms: 'M117 64Q102 76 100 96M127 64L142 80L154 76',
  head: [126, 42],
});

/**
 * The bar at 24 is just above the lifter's hands at 26, so a change to either needs the other.
 */
const barbell = ({ dark }: Tones) =>
  `<path d="M62 24H178" stroke="${dark}" stroke-width="5" stroke-linecap="round"/>
   <path d="M72 8V40M168 8V40" stroke="${dark}" stroke-width="10" stroke-linecap="round"/>`;

export const lifter = drawBody({
  legs: APART,
  trunk: UPRIGHT,
  arms: 'M111 64L92 50V26M129 64L148 50V26',
  head: [120, 44],
  with: barbell,
});

export const lunge = drawBody({
  legs: 'M116 106L146 112V144M116 106L104 138L76 144',
  trunk: 'M116 98V68',
  arms: 'M110 62L92 78L108 92M122 62L140 78L124 92',
  head: [116, 42],
});

export const dancer = drawBody({
  legs: 'M112 144L116 104L146 118L140 144',
  trunk: 'M118 98L124 68',
  arms: 'M118 62L92 48L100 22M132 64L158 56L170 74',
  head: [128, 42],
});

export const swing = drawBody({
  legs: 'M98 144L116 104M126 104L158 96L174 116',
  trunk: 'M120 98L112 68',
  arms: 'M104 64L76 76M120 62L144 44L138 18',
  head: [106, 42],
});

/**
 * Each place is a little beyond the end of an arm, as in `boxer`, where the arm ends at 166 and
 * the glove's middle is at 174.
 */
const gloves =
  (places: readonly (readonly [x: number, y: number])[]) =>
  ({ dark }: Tones) =>
    places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="11" fill="${dark}"/>`).join('');

export const boxer = drawBody({
  legs: 'M96 144L112 104M144 144L124 104',
  trunk: 'M118 98L114 68',
  arms: 'M106 66L98 84L118 80M122 66L166 62',
  head: [116, 40],
  with: gloves([
    [174, 62],
    [124, 78],
  ]),
});

export const guard = drawBody({
  legs: APART,
  trunk: UPRIGHT,
  arms: 'M111 66L94 82L102 56M129 66L146 82L138 56',
  head: [120, 38],
  with: gloves([
    [102, 52],
    [138, 52],
  ]),
});

export const sideBend = drawBody({
  legs: 'M110 144L114 104M136 144L126 104',
  trunk: 'M120 98Q120 76 108 60',
  arms: 'M114 54Q112 26 82 24M102 62Q96 78 104 92',
  head: [92, 42],
});

/**
 * The head at 112 is lower than the hips at 96, which is what shows the bend.
 */
export const forwardBend = drawBody({
  legs: 'M142 144V96',
  trunk: 'M138 90Q122 76 108 94',
  arms: 'M106 98L112 138',
  head: [92, 112],
});

export const reach = drawBody({
  legs: APART,
  trunk: UPRIGHT,
  arms: 'M111 62Q100 44 104 16M129 62Q140 44 136 16',
  head: [120, 40],
});
