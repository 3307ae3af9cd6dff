import type { AudioCollectionEntry } from './forms';
import { mediaOf } from './media';
import { TRAINER } from './videos';

const NONE = 'not_defined';

/** The music for each part of a workout. The media host has these files. */
const MUSIC = {
  warmup: [['sunrise', 20]],
  workout: [
    ['shore', 20],
    ['sunrise', 24],
  ],
  cooldown: [['moonrise', 20]],
} as const;

const music = Object.entries(MUSIC).flatMap(([audioType, pieces]) =>
  pieces.map(([piece, seconds]) => ({
    audioFamily: 'background_music',
    audioType,
    contentId: `content-${audioType}-${piece}`,
    exerciseTypeId: NONE,
    filename: `${audioType}_${piece}.mp3`,
    instructor: 'Any',
    mediaId: mediaOf(piece, seconds).clip,
    nextExTypeId: NONE,
  })),
);

/** Pairs of an easier and a harder exercise, which replace each other in the next round. */
const STEPS = [
  ['squat_front', 'squat_front'],
  ['squat_front', 'jump_squat'],
  ['kneeling_pushup', 'pushup'],
  ['pushup', 't_push_up'],
  ['good_morning', 'good_morning'],
] as const;

function cue(audioType: string, exerciseTypeId: string, nextExTypeId: string) {
  const name = ['cue', audioType, exerciseTypeId, nextExTypeId].join('--');
  return {
    audioFamily: 'adaptive_cue',
    audioType,
    contentId: `content-${name}`,
    exerciseTypeId,
    filename: `${name}.mp3`,
    instructor: TRAINER,
    mediaId: mediaOf(name, 1).clip,
    nextExTypeId,
  };
}

export const localAudioCollection: readonly AudioCollectionEntry[] = [
  ...music,
  // The first and last cue at the end of a round.
  cue('adaption_intro', NONE, NONE),
  ...STEPS.flatMap(([easier, harder]) => [
    cue('adaption_progression', easier, harder),
    cue('adaption_regression', harder, easier),
  ]),
  cue('adaption_outro', NONE, NONE),
];
