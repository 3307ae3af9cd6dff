import { mockCatalogWorkoutJS, mockCheckInCatalog } from '#camera-workouts/samples';

import { filmIdOf, pictureIdOf } from '../../mediaMetadata/contentMedia';
import { minutes, provider, REVISION, slugOf, type Content } from './Content';

export interface Workout extends Content {
  contentType: 'WORKOUT' | 'AI_WORKOUT' | 'CHECK_IN_WORKOUT';
  /** The activity type that an activity session has for this workout. */
  activityType: string;
  equipment: string;
  /** The ids of the workout's films, in their order. */
  films: string[];
}

const COUNT = 120;

const LEVELS = [
  { name: 'Beginner', title: 'first steps', for: 'beginners', seconds: 600 },
  { name: 'Intermediate', title: 'on the way', for: 'who trains now and then', seconds: 1200 },
  { name: 'Advanced', title: 'all in', for: 'who trains a lot', seconds: 1800 },
] as const;

const TRAINERS = [
  provider('Studio Linden', 'Classes for every day'),
  provider('Northside Club', 'Strength and stamina'),
  provider('Quiet Room', 'Slow movement'),
];

/** Kinds of workouts. Each comes in four variations, and each of these at three levels. */
const KINDS = [
  ['Yoga', 'YOGA', 'Mat', ['Morning flow', 'Hip opener', 'Balance', 'Evening stretch']],
  ['Pilates', 'PILATES', 'Mat', ['Strong core', 'Long spine', 'Side series', 'Shoulder care']],
  ['Hiit', 'CARDIO', 'None', ['Fast feet', 'Ladder', 'Tabata', 'Jump and hold']],
  ['Running', 'OUTDOOR', 'Shoes', ['Easy run', 'Hill repeats', 'Intervals', 'Park loop']],
  ['Walking', 'OUTDOOR', 'Shoes', ['Brisk walk', 'Stair walk', 'Lunch break', 'Sunset walk']],
  ['Weightlifting', 'STRENGTH', 'Dumbbells', ['Upper body', 'Lower body', 'Push day', 'Pull day']],
  ['FunctionalFitness', 'STRENGTH', 'None', ['Full body', 'Carry and lift', 'Legs', 'Plank time']],
  ['Dancing', 'CARDIO', 'None', ['Disco', 'Salsa', 'Street', 'Swing']],
  ['Boxing', 'CARDIO', 'None', ['Footwork', 'Combinations', 'Shadow round', 'Guard up']],
  ['Stretching', 'RECOVERY', 'Mat', ['After a run', 'Desk relief', 'Neck and back', 'Cool-down']],
] as const;

/** The workout whose picture the media metadata service has lost. */
const WITHOUT_PICTURE = 'salsa-beginner';

/** The picture of a workout. The number tells the pictures of a kind apart: "activity-yoga-3". */
const pictureOf = (kind: string, number: number) => `activity-${slugOf(kind)}-${number}`;

/** An activity type in words, such as "Functional fitness" or "HIIT". */
const inWords = (activityType: string) =>
  activityType === 'Hiit'
    ? 'HIIT'
    : activityType.replaceAll(/(?<=[a-z])[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

const lengthOf = (seconds: number) => {
  if (seconds <= 600) return 'SHORT';
  return seconds <= 1200 ? 'MEDIUM' : 'LONG';
};

const filmed: Workout[] = KINDS.flatMap(([activityType, kind, equipment, variations], place) =>
  variations.flatMap((variation, row) =>
    LEVELS.map((level, column): Workout => {
      const slug = `${slugOf(variation)}-${slugOf(level.name)}`;
      const picture = pictureOf(activityType, LEVELS.length * row + column);
      const trainer = TRAINERS[place % TRAINERS.length] ?? provider('Orvel', 'Health');
      return {
        contentId: `workout-${slug}`,
        revisionId: REVISION,
        contentType: 'WORKOUT',
        domainId: 'ACTIVITY',
        title: `${variation}: ${level.title}`,
        subTitle: [level.name, inWords(activityType)],
        description: `**${variation}** with ${trainer.name}, for ${level.for}.`,
        image: slug === WITHOUT_PICTURE ? 'orvel.media.lost' : pictureIdOf(picture),
        duration: minutes(level.seconds / 60),
        provider: trainer,
        activityType,
        equipment,
        films: [filmIdOf(picture, level.seconds)],
        traits: {
          WORKOUT_TYPE: [kind, inWords(activityType).replace(' ', '_').toUpperCase()],
          LEVEL: [level.name.toUpperCase()],
          LENGTH: [lengthOf(level.seconds)],
          EQUIPMENT: [equipment.toUpperCase()],
        },
      };
    }),
  ),
);

function beforeTheCamera(
  contentType: 'AI_WORKOUT' | 'CHECK_IN_WORKOUT',
  { workoutId, title }: { workoutId: string; title: string },
): Workout {
  return {
    contentId: workoutId,
    revisionId: REVISION,
    contentType,
    domainId: 'ACTIVITY',
    title,
    subTitle: ['All levels', 'Camera'],
    description: 'The camera counts your repetitions, and the trainer tells you how they look.',
    image: pictureIdOf(pictureOf('Camera', contentType === 'AI_WORKOUT' ? 0 : 1)),
    duration: minutes(contentType === 'AI_WORKOUT' ? 2 : 1),
    provider: provider('Lena', 'Your trainer'),
    activityType: 'Hiit',
    equipment: 'None',
    films: [],
    traits: {
      WORKOUT_TYPE: ['STRENGTH'],
      LEVEL: ['BEGINNER', 'INTERMEDIATE', 'ADVANCED'],
      LENGTH: ['SHORT'],
      EQUIPMENT: ['NONE'],
    },
  };
}

/** All workouts. Those before the camera come last. */
export const workouts: readonly Workout[] = [
  beforeTheCamera('AI_WORKOUT', mockCatalogWorkoutJS.workoutProperties),
  beforeTheCamera('CHECK_IN_WORKOUT', mockCheckInCatalog.workoutProperties),
  ...filmed,
].slice(0, COUNT);
