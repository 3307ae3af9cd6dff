import type { ContentTestingAsset, VideoCollectionEntry } from './forms';
import { mediaOf } from './media';

export const TRAINER = 'Lena';
const ANY = 'Any';
const NONE = 'not_defined';

/** The lengths in seconds of the clips that every exercise has, one for each angle. */
const OF_EACH_EXERCISE = {
  set_up_first_round: 3,
  set_up_second_round: 2,
  set_up_later_rounds: 2,
  pace_slow: 1,
  pace_good: 1,
  pace_fast: 1,
  breathe: 2,
  exercise_outro: 1,
};

/** Clips that only one exercise has. */
const OF_ONE_EXERCISE = {
  set_up_switch_sides: 2,
  pace_filler: 2,
  form_filler: 2,
  rest: 2,
  motivation_short: 1,
  motivation_errors: 1,
  motivation_no_errors: 1,
  motivation_later: 1,
  breathe_later: 2,
  personality: 2,
  personality_later: 2,
  value: 2,
  value_later: 2,
  transition: 1,
  exercise_outro_later: 1,
};

const OF_NO_EXERCISE = { waiting_1: 2, waiting_2: 2, waiting_3: 2, out_of_frame: 2 };

const OF_THE_WORKOUT = {
  workout_overview_card: 2,
  warmup: 4,
  warmup_complete_card: 1,
  cooldown: 4,
  cooldown_complete_card: 1,
  workout_outro: 3,
};

interface Exercise {
  /** The numbers of repetitions at its levels, and one that no level has. */
  repetitions: readonly number[];
  /** The form errors for which there are clips. */
  errors: readonly string[];
}

const EXERCISES: Readonly<Record<string, Exercise>> = {
  squat_front: {
    repetitions: [3, 5, 12],
    errors: ['KneeInsideMidlineOfFoot', 'FootNotFacingForward'],
  },
  jump_squat: { repetitions: [4], errors: ['KneeTracksInsideLineOfFoot'] },
  kneeling_pushup: {
    repetitions: [4],
    errors: ['IncompleteDescent', 'HipsAboveLineOfShoulderToKnee', 'HeadDroppingDownward'],
  },
  pushup: {
    repetitions: [4],
    errors: ['IncompleteDescent', 'HipsBelowLineOfShoulderAndAnklePushUp', 'HeadDroppingDownward'],
  },
  t_push_up: {
    repetitions: [4],
    errors: ['HeadDroppingDownward', 'HipsBelowLineOfShoulderToAnkle', 'IncompleteDescent'],
  },
  good_morning: { repetitions: [3, 4, 5], errors: ['RoundedBack'] },
};
const EXERCISE_WITH_ALL = 'squat_front';

type Fields = Partial<VideoCollectionEntry>;

/** Creates a clip. Its name describes it, like "lena--set_up_reps--squat_front--5--A". */
function clip(videoType: string, seconds: number, fields: Fields): VideoCollectionEntry {
  const { exerciseTypeId = NONE, angle = NONE, identifier, instructor = TRAINER } = fields;
  const who = instructor.toLowerCase();
  const name = [who, videoType, exerciseTypeId, identifier ?? 'any', angle].join('--');
  const media = mediaOf(name, seconds);
  const hasCaptions = exerciseTypeId === NONE || videoType === 'set_up_first_round';
  return {
    actualName: name,
    contentId: `content-${name}`,
    videoFamily: exerciseTypeId === NONE ? videoType : 'exercise_video',
    videoMediaId: media.clip,
    videoM3UMediaId: hasCaptions ? media.captions : null,
    videoFirstFrameMediaId: media.first,
    exerciseTypeId,
    instructor,
    videoType,
    variation: angle === 'B' ? '2' : '1',
    angle,
    ...fields,
    // By default the identifier is the name, which no other clip has.
    identifier: identifier ?? name,
  };
}

const atTwoAngles = (videoType: string, seconds: number, fields: Fields = {}) =>
  ['A', 'B'].map((angle) => clip(videoType, seconds, { ...fields, angle }));

const allOf = (types: Readonly<Record<string, number>>, fields: Fields = {}) =>
  Object.entries(types).flatMap(([type, seconds]) => atTwoAngles(type, seconds, fields));

function clipsOfExercise([exerciseTypeId, { repetitions, errors }]: [string, Exercise]) {
  const withIdentifiers = (
    videoType: string,
    seconds: number,
    identifiers: readonly (string | number)[],
  ) =>
    identifiers.flatMap((identifier) =>
      atTwoAngles(videoType, seconds, { exerciseTypeId, identifier }),
    );

  return [
    ...allOf(OF_EACH_EXERCISE, { exerciseTypeId }),
    ...(exerciseTypeId === EXERCISE_WITH_ALL ? allOf(OF_ONE_EXERCISE, { exerciseTypeId }) : []),
    ...withIdentifiers('set_up_reps', 1, repetitions),
    ...withIdentifiers('rep_counting', 1, ['half_way', '1_reps_left', '2_reps_left']),
    ...atTwoAngles('empty_reps', 4, { exerciseTypeId, emptyRepsTimestamps: [2, 4] }),
    ...withIdentifiers('form_feedback', 2, errors),
    ...withIdentifiers('form_confirmation', 1, errors),
    ...withIdentifiers('form_reminder', 2, errors),
  ];
}

/** The clips for newcomers, one for each system. They are part of every workout. */
export const staticVideoCollection: readonly VideoCollectionEntry[] = ['Android', 'IOS'].map(
  (identifier) => {
    const entry = clip('ftue', 4, { identifier, instructor: ANY, variation: NONE });
    return {
      ...entry,
      videoLastFrameMediaId: entry.videoFirstFrameMediaId.replace('first', 'last'),
    };
  },
);

export const localVideoCollection: readonly VideoCollectionEntry[] = [
  ...staticVideoCollection,
  // One clip for newcomers, and one for others.
  ...['ftue', 'rtue'].flatMap((identifier) => atTwoAngles('workout_intro', 3, { identifier })),
  ...allOf(OF_THE_WORKOUT),
  ...['round_1', 'round_2'].flatMap((identifier) =>
    atTwoAngles('round_end_card', 2, { identifier }),
  ),
  ...allOf(OF_NO_EXERCISE, { exerciseTypeId: 'any_exercise' }),
  ...Object.entries(EXERCISES).flatMap(clipsOfExercise),
  // A clip of another trainer.
  ...atTwoAngles('workout_intro', 3, { identifier: 'rtue', instructor: 'Tom' }),
];

/** A smaller collection, which developers can switch on. */
export const testVideoCollection = localVideoCollection.filter(({ angle }) => angle !== 'B');

/** The clips for content testers. The last one's files were never published. */
export const waiVideoAssets: readonly ContentTestingAsset[] = [
  ...localVideoCollection,
  clip('value', 2, {
    exerciseTypeId: 'good_morning',
    angle: 'C',
    videoMediaId: 'orvel.media.unpublished',
    videoFirstFrameMediaId: 'orvel.media.unpublished-first',
  }),
].map((entry, index) => ({
  ...entry,
  variation: Number(entry.variation) || 1,
  _addedOn: '2025/05/02 - first delivery',
  _changedOn: '2025/05/19 - new sound',
  _assetVersion: 2,
  _filename: `${entry.actualName}.mov`,
  _verbatim: `${entry.videoType.replaceAll('_', ' ')}, ${entry.exerciseTypeId.replaceAll('_', ' ')}.`,
  _videoShouldHaveCC: Boolean(entry.videoM3UMediaId),
  gaps: false,
  gme: null,
  identifierType: typeof entry.identifier,
  jw_key: `clip${String(index + 1).padStart(4, '0')}`,
}));
