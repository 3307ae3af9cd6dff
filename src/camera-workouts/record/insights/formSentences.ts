/*
 * Keeps the wording for form errors, with one observation and one reminder for each error name.
 * The sentences are first written as a record keyed by ExerciseError, so the type check covers the
 * names, and are then offered as a map with plain string keys. getFocusAreaMessage looks up an
 * error there, fills the count into the observation, and joins the texts of several errors into
 * one message.
 */
import type { ExerciseError } from '#camera-workouts/vocabulary';

/**
 * Both texts begin with a capital and have no full stop, because getFocusAreaMessage joins them
 * with " and ", lowercases all but the first, and adds the punctuation itself. The placeholder
 * belongs in a text once, as only its first occurrence is replaced.
 */
interface FormSentence {
  /** What the camera has seen. "XX" is replaced by the number of repetitions. */
  observation: string;
  /** How to correct the form. */
  reminder: string;
}

/**
 * Shared by two error names, so a change of wording here reaches both.
 */
const HIPS_TOO_LOW: FormSentence = {
  observation: 'Your hips sank in XX',
  reminder: 'Tighten your stomach, so that your hips stay up',
};
/**
 * Shared by three error names that differ only in how they describe the same position of the knee.
 */
const KNEES_INWARDS: FormSentence = {
  observation: 'Your knees fell inwards in XX',
  reminder: 'Keep your knees above your toes',
};

/**
 * The Record type makes a missing or misspelled error name a compile error. With a count of 3,
 * HeelsOffFloorSquat becomes "Your heels came off the floor in 3 reps".
 */
const SENTENCES: Readonly<Record<ExerciseError, FormSentence>> = {
  FeetTooCloseTogether: {
    observation: 'Your feet were too close together in XX',
    reminder: 'Stand wider than your shoulders',
  },
  FootNotFacingForward: {
    observation: 'Your feet turned outwards in XX',
    reminder: 'Point your toes forward',
  },
  HeadDroppingDownward: {
    observation: 'Your head dropped in XX',
    reminder: 'Look at the floor just ahead of your hands',
  },
  HeadForwardOfKnees: {
    observation: 'Your head was too far forward in XX',
    reminder: 'Keep your chest up',
  },
  HeelsOffFloorSquat: {
    observation: 'Your heels came off the floor in XX',
    reminder: 'Push through your heels',
  },
  HipsAboveLineOfShoulderToAnkle: {
    observation: 'Your hips were too high in XX',
    reminder: 'Keep a straight line from your shoulders to your ankles',
  },
  HipsAboveLineOfShoulderToKnee: {
    observation: 'Your hips were too high in XX',
    reminder: 'Keep a straight line from your shoulders to your knees',
  },
  HipsBelowLineOfShoulderAndAnklePushUp: HIPS_TOO_LOW,
  HipsBelowLineOfShoulderToAnkle: HIPS_TOO_LOW,
  HipsNotBelowTopOfKnees: {
    observation: 'You could have gone deeper in XX',
    reminder: 'Sit back until your hips are below your knees',
  },
  HipsTooHigh: { observation: 'Your hips were too high in XX', reminder: 'Bend your knees more' },
  IncompleteDescent: {
    observation: 'You could have gone lower in XX',
    reminder: 'Go down slowly, and as far as you can',
  },
  IncompleteReach: {
    observation: 'Your reach was too short in XX',
    reminder: 'Bring your hand all the way to your foot',
  },
  KneeInsideMidlineOfFoot: KNEES_INWARDS,
  KneeTrackingInsideMidlineOfFoot: KNEES_INWARDS,
  KneeTracksInsideLineOfFoot: KNEES_INWARDS,
  RoundedBack: {
    observation: 'Your back was round in XX',
    reminder: 'Push your hips back, and keep your chest up',
  },
  ShouldersUnevenSingleLegDeadlift: {
    observation: "Your shoulders weren't level in XX",
    reminder: 'Turn both shoulders to the floor',
  },
  TorsoTilt: {
    observation: 'Your upper body tilted in XX',
    reminder: 'Stay upright, and look ahead',
  },
};

/** The messages about form errors, by the name under which an error is stored. */
export const FORM_SENTENCES: ReadonlyMap<string, FormSentence> = new Map(Object.entries(SENTENCES));
