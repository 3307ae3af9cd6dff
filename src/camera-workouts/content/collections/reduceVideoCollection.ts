import { DateTime } from 'luxon';

import { ComponentTag } from '#camera-workouts/base';
import {
  allExercisesOf,
  workoutExerciseTypeIds,
  type CatalogVideo,
  type RExperienceState,
  type VideoDescription,
} from '#camera-workouts/slice';
import {
  AiwLogger,
  motivationVideoTypes,
  type ExerciseTypeId,
  type VideoType,
  type WorkoutVideoType,
} from '#camera-workouts/vocabulary';

import { ANY_INSTRUCTOR, describeWorkoutClips, fits } from './workoutClips';

type Videos = readonly CatalogVideo[];
type Types = readonly (VideoType | WorkoutVideoType)[];

const log = AiwLogger.withTag(ComponentTag.ReduceVideos);

/**
 * Chooses other takes each day. They stay the same during a day, so that a second workout finds its
 * clips on the phone.
 */
function takesOfToday(takes: Videos, count = 1): Videos {
  if (takes.length <= count) return takes;
  const first = (DateTime.now().ordinal * count) % takes.length;
  return [...takes.slice(first), ...takes].slice(0, count);
}

const ofTypes = (videos: Videos, types: Types) =>
  videos.filter(({ videoType }) => types.includes(videoType));
const withoutTypes = (videos: Videos, types: Types) =>
  videos.filter(({ videoType }) => !types.includes(videoType));

/**
 * Limits the takes of each clip. Clips with the same values in these fields are takes of one clip.
 * Other types aren't limited.
 */
function limitTakes(
  videos: Videos,
  types: Types,
  fields: readonly (keyof CatalogVideo)[],
  count: number,
): Videos {
  const takes = new Map<string, CatalogVideo[]>();
  for (const video of ofTypes(videos, types)) {
    const key = JSON.stringify([video.videoType, ...fields.map((field) => video[field])]);
    takes.set(key, [...(takes.get(key) ?? []), video]);
  }
  return [
    ...withoutTypes(videos, types),
    ...[...takes.values()].flatMap((group) => takesOfToday(group, count)),
  ];
}

const NOT_IN_USE_TYPES = [
  'out_of_frame',
  'personality_later',
  'breathe_later',
  'exercise_outro_later',
  'value_later',
] as const satisfies Types;

function keepWhatFits(videos: Videos, experience: RExperienceState): Videos {
  const instructors = [experience.workoutProperties.instructor, ANY_INSTRUCTOR];
  const exercises: ExerciseTypeId[] = [
    ...workoutExerciseTypeIds('Interactive', experience),
    'any_exercise',
    'not_defined',
  ];
  return withoutTypes(videos, NOT_IN_USE_TYPES).filter(
    ({ instructor, exerciseTypeId }) =>
      instructors.includes(instructor) && exercises.includes(exerciseTypeId),
  );
}

/**
 * Removes the clips that announce a number of repetitions which no level of the workout asks for.
 */
function filterIntroVideosBasedOnReps(videos: Videos, experience: RExperienceState): Videos {
  if (ofTypes(videos, ['set_up_reps']).length === 0) {
    log.error('No set_up_reps videos present');
    return videos;
  }
  const required = new Set(
    allExercisesOf(experience)
      .flatMap(({ adaptationExercise }) => Object.values(adaptationExercise))
      .map(({ exerciseTypeId, repetitionsRequired }) => `${exerciseTypeId} ${repetitionsRequired}`),
  );
  const needed = videos.filter(
    ({ videoType, exerciseTypeId, identifier }) =>
      videoType !== 'set_up_reps' ||
      required.has(`${exerciseTypeId} ${Number.parseInt(String(identifier), 10)}`),
  );
  return limitTakes(needed, ['set_up_reps'], ['identifier', 'angle', 'exerciseTypeId'], 1);
}

const TYPES_OF_THE_WORKOUT = [
  'ftue',
  'workout_intro',
  'workout_outro',
  'warmup',
  'warmup_complete_card',
  'cooldown',
  'cooldown_complete_card',
  'workout_overview_card',
  'round_end_card',
] as const satisfies Types;

/** Keeps one take of each clip that a workout plays once. */
function basedOnSchemaDefinitions(
  videos: Videos,
  experience: RExperienceState,
  isFirstTimeUser: boolean,
): Videos {
  const { ftueVideo, stageVideos, roundOutros } = describeWorkoutClips(experience);
  // Newcomers and others get different welcomes, if the trainer has recorded both.
  const welcome = isFirstTimeUser ? 'ftue' : 'rtue';
  const findAll = (description: VideoDescription) =>
    videos.filter((video) => fits(video, description));
  const chosen = [...Object.values(stageVideos), ...roundOutros].flatMap((description) => {
    const takes = findAll(description);
    const welcoming = takes.filter(({ identifier }) => identifier === welcome);
    return takesOfToday(welcoming.length > 0 ? welcoming : takes);
  });
  return [
    ...new Set([...withoutTypes(videos, TYPES_OF_THE_WORKOUT), ...findAll(ftueVideo), ...chosen]),
  ];
}

/** Removes the fillers of exercises for which the trainer has clips about the pace. */
function filterPaceCuesWherePossible(videos: Videos): Videos {
  const [slow, fast, good] = (['pace_slow', 'pace_fast', 'pace_good'] as const).map(
    (type) => new Set(ofTypes(videos, [type]).map(({ exerciseTypeId }) => exerciseTypeId)),
  );
  if (!slow?.size || !fast?.size || !good?.size) {
    log.warn(
      `Some pace category is missing: slow:${Boolean(slow?.size)}, fast:${Boolean(fast?.size)}, good:${Boolean(good?.size)}`,
    );
    return videos;
  }
  return videos.filter(
    ({ videoType, exerciseTypeId: type }) =>
      videoType !== 'pace_filler' || !(slow.has(type) && fast.has(type) && good.has(type)),
  );
}

const FORM_TYPES: Types = ['form_reminder', 'form_feedback', 'form_confirmation'];

/** Limits the number of clips. Others are loaded while the workout is running. */
function limitAmounts(all: Videos): Videos {
  const ofWaiting: Types = ['waiting_1', 'waiting_2', 'waiting_3'];
  const ofExercise: Types = [
    'pace_slow',
    'pace_fast',
    'pace_good',
    'rest',
    'value',
    'rep_counting',
    'breathe',
    'personality',
    'pace_filler',
    'form_filler',
    'empty_reps',
    'exercise_outro',
    'set_up_first_round',
    'set_up_second_round',
    'set_up_later_rounds',
    'set_up_switch_sides',
    ...motivationVideoTypes,
  ];
  const formLimited = limitTakes(all, FORM_TYPES, ['exerciseTypeId', 'identifier', 'angle'], 2);
  const waitingLimited = limitTakes(formLimited, ofWaiting, ['angle'], 1);
  return limitTakes(waitingLimited, ofExercise, ['exerciseTypeId', 'angle'], 2);
}

/**
 * Finds a take that was left out. It's the same during a day, so that the phone has it the next
 * time.
 */
export function findAnotherTake(
  played: CatalogVideo,
  workoutVideoCollection: Videos,
  reducedVideoCollection: Videos,
): CatalogVideo | undefined {
  const inUse = new Set(reducedVideoCollection.map(({ videoMediaId }) => videoMediaId));
  const { videoType, exerciseTypeId, angle, identifier } = played;
  const isOfForm = FORM_TYPES.includes(videoType);
  const description = { videoType, exerciseTypeId, angle, ...(isOfForm && { identifier }) };
  return workoutVideoCollection.find(
    (video) => fits(video, description) && !inUse.has(video.videoMediaId),
  );
}

/** Reduces a catalog of thousands of clips to those that this workout can play, and begins with. */
export function reduceVideoCollection(
  all: Videos,
  experience: RExperienceState,
  isFirstTimeUser: boolean,
): { workoutVideoCollection: Videos; reducedVideoCollection: Videos } {
  const fitting = keepWhatFits(all, experience);
  const announcing = filterIntroVideosBasedOnReps(fitting, experience);
  const described = basedOnSchemaDefinitions(announcing, experience, isFirstTimeUser);
  const workoutVideoCollection = filterPaceCuesWherePossible(described);
  const reducedVideoCollection = limitAmounts(workoutVideoCollection);

  const counts = [reducedVideoCollection, workoutVideoCollection, all].map(({ length }) => length);
  log.info(`Video counts after reducing [${counts.join('/')}]`);
  return { workoutVideoCollection, reducedVideoCollection };
}
