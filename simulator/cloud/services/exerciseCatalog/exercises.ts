/*
 * Builds the catalog's content once, when the module loads, and describes it in the form of the
 * answers. Exercises are derived from a title and a length, gathered into groups, and then listed
 * flat together with the welcome exercise, which belongs to no group. A lookup by id tries the
 * groups first and the flat list second. Descriptions name films by their ids, under which the
 * media library knows them. The constants build on each other, so their order matters.
 */
import { filmIdOf, type Film, type FilmTrouble } from './films';

/**
 * All times are in milliseconds. The two fields on repetitions are filled only where the type is
 * "Repetitions".
 */
interface Measurement {
  type: 'TimeBased' | 'Repetitions';
  typeData: {
    countdownStartMilliSecs: number;
    durationMilliSecs: number;
    repetitionsCount?: number;
    repetitionsTimeStampsMilliSecs?: number[];
  };
}

interface Exercise {
  catalogId: string;
  title: string;
  type: string;
  subtype: 'Front' | 'Side';
  measurement: Measurement;
  film: Film;
  /** A film that is shown before the exercise. */
  introduction?: Film;
  /**
   * Stays inside the simulator: describeExercise doesn't pass it on, so an answer doesn't reveal
   * that a film has trouble.
   */
  filmTrouble?: FilmTrouble;
}

interface ExerciseGroup {
  catalogId: string;
  title: string;
  type: 'Evaluation' | 'Corrective' | 'Workout';
  exercises: readonly Exercise[];
}

export const EVALUATION_GROUP_ID = '3';
export const WELCOME_ITEM_ID = 'a1c5e0b2-6d34-4f7b-8e19-52c7d9f3b608';
export const EDUCATION_ITEM_ID = '3f0dd53a-4875-4c56-94eb-df78439dd85b';

/**
 * The length of a film decides its window: 12 seconds give (12 - 3) * 1000 = 9000 ms of exercise,
 * and the 10 seconds of a corrective give 7000 ms.
 */
const EVALUATION_SECONDS = 12;
const CORRECTIVE_SECONDS = 10;
const INTRODUCTION_SECONDS = 5;

/** The window in which the person exercises: all but the film's first two seconds and its last. */
const windowOf = (seconds: number) => ({
  countdownStartMilliSecs: 2000,
  durationMilliSecs: (seconds - 3) * 1000,
});

/**
 * An exercise. Its type and the names of its files follow from the title: "Wall slide",
 * "WallSlide", "wall-slide".
 */
function exercise(title: string, seconds: number, change: Partial<Exercise> = {}): Exercise {
  // "Wall slide" becomes "wall-slide", which gives the id "exercise-wall-slide" and the film's
  // name. Two exercises of the same title would therefore share both, unless the change sets
  // others. The change is spread last, so it wins over everything derived.
  const name = title.toLowerCase().replaceAll(' ', '-');
  return {
    catalogId: `exercise-${name}`,
    title,
    type: title.replaceAll(/ ?\b(\w)/g, (_, letter: string) => letter.toUpperCase()),
    subtype: 'Front',
    measurement: { type: 'TimeBased', typeData: windowOf(seconds) },
    film: { name, seconds },
    introduction: { name: `${name}-introduction`, seconds: INTRODUCTION_SECONDS },
    ...change,
  };
}

/**
 * The order here is the order of the answers, and a shortened assessment keeps the first ones. The
 * squat's three repetitions start at 2000, 5000 and 8000 ms, which divides its window of 9000 ms
 * into equal parts of 3000.
 */
const evaluation: ExerciseGroup = {
  catalogId: EVALUATION_GROUP_ID,
  title: 'Movement assessment',
  type: 'Evaluation',
  exercises: [
    exercise('Overhead reach', EVALUATION_SECONDS),
    exercise('Single leg stand', EVALUATION_SECONDS),
    exercise('Squat', EVALUATION_SECONDS, {
      measurement: {
        type: 'Repetitions',
        typeData: {
          ...windowOf(EVALUATION_SECONDS),
          repetitionsCount: 3,
          repetitionsTimeStampsMilliSecs: [2000, 5000, 8000],
        },
      },
    }),
    exercise('Forward bend', EVALUATION_SECONDS, { subtype: 'Side' }),
  ],
};

/**
 * Without a trouble the field is present but undefined, which reads the same as an absent one.
 */
const corrective = (title: string, filmTrouble?: FilmTrouble) =>
  exercise(title, CORRECTIVE_SECONDS, { filmTrouble });

/** Corrective exercises by the part of the body that they are good for. */
export const correctiveSets = {
  upper: {
    catalogId: 'correctives-upper',
    title: 'Open your shoulders',
    type: 'Corrective',
    exercises: [
      corrective('Wall slide'),
      corrective('Doorway stretch', 'slow'),
      corrective('Arm circle'),
    ],
  },
  hips: {
    catalogId: 'correctives-hips',
    title: 'Loosen your hips',
    type: 'Corrective',
    exercises: [corrective('Hip hinge'), corrective('Figure four'), corrective('Low lunge')],
  },
  trunk: {
    catalogId: 'correctives-trunk',
    title: 'Steady your trunk',
    type: 'Corrective',
    // The last film was never published.
    exercises: [
      corrective('Bird dog'),
      corrective('Dead bug'),
      corrective('Side plank', 'unknown'),
    ],
  },
  lower: {
    catalogId: 'correctives-lower',
    title: 'Stand firmly',
    type: 'Corrective',
    exercises: [corrective('Calf raise'), corrective('Ankle rock'), corrective('Heel walk')],
  },
} satisfies Record<string, ExerciseGroup>;

/**
 * The explicit undefined is needed: spreading it overwrites the introduction that an exercise has
 * by default. The fixed id replaces the derived one in the same way.
 */
const welcome = exercise('Welcome to movement', 20, {
  catalogId: WELCOME_ITEM_ID,
  introduction: undefined,
});

/**
 * These exercises have no introduction either, so asking for instructions changes nothing in their
 * descriptions.
 */
const education: ExerciseGroup = {
  catalogId: EDUCATION_ITEM_ID,
  title: 'How you move',
  type: 'Workout',
  exercises: ['What mobility is', 'What stability is', 'What posture is'].map((title) =>
    exercise(title, CORRECTIVE_SECONDS, { introduction: undefined }),
  ),
};

/**
 * A group that isn't listed here can't be found by its id, and its exercises would be missing from
 * the flat list as well.
 */
const groups: readonly ExerciseGroup[] = [evaluation, ...Object.values(correctiveSets), education];

/**
 * Holds 20 exercises: 4 of the assessment, 12 correctives, 3 of the education and the welcome. It
 * needs the groups to be complete at this point.
 */
export const exercises: readonly Exercise[] = [
  ...groups.flatMap((group) => group.exercises),
  welcome,
];

const describeVideo = (film: Film) => ({ id: filmIdOf(film), videoDurationSeconds: film.seconds });

export function describeExercise(exercise: Exercise, withInstructions: boolean) {
  const { catalogId, title, type, subtype, measurement, film, introduction } = exercise;
  // An exercise without an introduction, or a question that doesn't want it, gives an empty list,
  // so the field is there in either case.
  const shown = withInstructions && introduction ? [introduction] : [];
  return {
    itemType: 'Exercise',
    _id: catalogId,
    catalogId,
    title,
    type,
    subtype,
    measurement,
    captureVideo: describeVideo(film),
    instructionVideos: shown.map((one) => ({ ...describeVideo(one), type: 'introduction' })),
  };
}

/** An exercise or a group of them, as the catalog answers it. */
export function describeItem(id: string, withInstructions: boolean) {
  // Groups come first, so an id used by both a group and an exercise would give the group.
  const group = groups.find(({ catalogId }) => catalogId === id);
  if (!group) {
    const found = exercises.find(({ catalogId }) => catalogId === id);
    // Gives undefined for an unknown id. The group route turns that into a refusal, while the
    // items route leaves the id out.
    return found && describeExercise(found, withInstructions);
  }
  // The exercises have to come after the spread group, or the raw ones, with their films and
  // troubles, would take the place of the described ones. The ids follow the order of the
  // exercises, which the shortening of the assessment relies on.
  return {
    itemType: 'ExerciseGroup',
    exerciseGroupId: group.catalogId,
    ...group,
    exerciseIds: group.exercises.map(({ catalogId }) => catalogId),
    exercises: group.exercises.map((one) => describeExercise(one, withInstructions)),
  };
}
