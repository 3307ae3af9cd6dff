/** Which of the service's keys opens a questionnaire: each feature has its own for each stage. */
export const KEYS = {
  plan: 'simulated-questionnaires-plan-key',
  planGamma: 'simulated-questionnaires-plan-key-gamma',
  wellness: 'simulated-questionnaires-wellness-key',
  wellnessGamma: 'simulated-questionnaires-wellness-key-gamma',
};

/**
 * An entry in a question's list. A heading has the same shape as a choice and differs by its
 * `context`, so code that goes through options has to look there to tell them apart.
 */
interface Option {
  /**
   * Clients send this back in `answerIds`, and answers are stored by it. Renaming one leaves
   * stored answers that no longer match an option.
   */
  id: string;
  text: string;
  subtitle?: string;
  /**
   * Tags in the form `name:value`. The check of sent answers looks for `type:headline`; other tags
   * are just passed on to the client.
   */
  context?: readonly string[];
}

interface Question {
  /**
   * Has to be unique within its form, because sent answers are matched to the first question with
   * this id.
   */
  id: string;
  /**
   * For checking answers, only `date_picker` stands apart: it takes a day such as "2025-05-02",
   * while the other formats take ids from `options`.
   */
  format: 'multi_select' | 'single_select' | 'rank_order' | 'single_select_scroll' | 'date_picker';
  category: 'goal' | 'preference' | 'feedback';
  title: string;
  subtitle?: string;
  /** The options of a question. One for a date has none: its answer is the day itself. */
  options: readonly Option[];
}

/**
 * A questionnaire together with what decides who may open it. Requests find it by `id`, and then
 * the key has to be among `keys`.
 */
export interface Form {
  id: string;
  /**
   * Compared as text, so a request for "3" fits version "3", but one for "3.0" doesn't.
   */
  version: string;
  /**
   * The accepted values of the `x-api-key` header. The plan's form lists the keys of two stages,
   * whereas wellness has a separate form for each stage.
   */
  keys: readonly string[];
  createdBy: 'pfp' | 'oobe';
  questions: readonly Question[];
}

/**
 * Makes a heading that is listed among the choices. Clients receive it with its id, but sending
 * that id back, such as "headline-body" for `interests`, is refused with status 400.
 */
const headline = (id: string, text: string): Option => ({ id, text, context: ['type:headline'] });
const RECOMMENDED = ['is_recommended:true'];

/**
 * Both wellness forms contain this same object, so a change here reaches both, while their
 * versions have to be raised separately.
 */
const interests: Question = {
  id: 'interests',
  format: 'multi_select',
  category: 'goal',
  title: 'What would you like to see more of?',
  subtitle: 'Choose as many as you like.',
  options: [
    headline('headline-body', 'Body'),
    { id: 'move-more', text: 'Moving more', context: RECOMMENDED },
    { id: 'eat-better', text: 'Eating better' },
    headline('headline-mind', 'Mind'),
    { id: 'sleep-better', text: 'Sleeping better' },
    { id: 'less-stress', text: 'Less stress', subtitle: 'Breathing, pauses, and a calmer evening' },
  ],
};

const howOften: Question = {
  id: 'how-often',
  format: 'single_select',
  category: 'preference',
  title: 'How often may we suggest something?',
  options: [
    { id: 'daily', text: 'Every day' },
    { id: 'weekly', text: 'Once a week' },
    { id: 'seldom', text: 'Only now and then' },
  ],
};

/** The fitness plan's questionnaire. The recommendation service names its id and version. */
export const planForm: Form = {
  id: 'fitness-plan-intake',
  version: '3',
  keys: [KEYS.plan, KEYS.planGamma],
  createdBy: 'pfp',
  questions: [
    {
      id: 'goal',
      format: 'single_select',
      category: 'goal',
      title: 'What would you like to work towards?',
      subtitle: 'Your plan has one goal at a time.',
      options: [
        { id: 'LOSE_FAT', text: 'Lose body fat' },
        { id: 'GAIN_MUSCLE', text: 'Gain muscle' },
        { id: 'CARDIO_OVERALL', text: 'Improve my cardio fitness' },
        { id: 'MOVE_BETTER', text: 'Improve my mobility', subtitle: 'And move without aches' },
      ],
    },
    {
      id: 'level',
      format: 'single_select',
      category: 'preference',
      title: 'How fit do you feel?',
      options: [
        { id: 'BEGINNER', text: 'I am just starting' },
        { id: 'INTERMEDIATE', text: 'I train now and then' },
        { id: 'ADVANCED', text: 'I train every week' },
      ],
    },
    {
      id: 'workouts',
      format: 'multi_select',
      category: 'preference',
      title: 'Which workouts do you enjoy?',
      subtitle: 'Choose as many as you like.',
      options: [
        headline('headline-calm', 'Calm'),
        { id: 'YOGA', text: 'Yoga', context: RECOMMENDED },
        { id: 'PILATES', text: 'Pilates' },
        headline('headline-lively', 'Lively'),
        { id: 'STRENGTH', text: 'Strength', subtitle: 'With your own weight' },
        { id: 'HIIT', text: 'Intervals' },
      ],
    },
  ],
};

/** The questionnaire for builds in development, with every kind of question. */
const wellnessGamma: Form = {
  id: 'a1aa174a-deda-4341-b5fb-dd7f9e079ca1',
  version: '5',
  keys: [KEYS.wellnessGamma],
  createdBy: 'oobe',
  questions: [
    interests,
    howOften,
    {
      id: 'order',
      format: 'rank_order',
      category: 'preference',
      title: 'What matters most to you?',
      options: [
        { id: 'energy', text: 'More energy' },
        { id: 'strength', text: 'A stronger body' },
        { id: 'calm', text: 'A calmer mind' },
      ],
    },
    {
      id: 'minutes',
      format: 'single_select_scroll',
      category: 'preference',
      title: 'How much time do you have for yourself on a weekday?',
      options: [5, 10, 15, 20, 30, 45, 60, 90].map((minutes) => ({
        id: `minutes-${minutes}`,
        text: `${minutes} minutes`,
      })),
    },
    {
      id: 'since',
      format: 'date_picker',
      category: 'feedback',
      title: 'When did you last take a week off?',
      options: [],
    },
  ],
};

/**
 * Has an id of its own, unlike that of the form for development. Answers are stored by form id, so
 * those to one form don't show up under the other.
 */
const wellness: Form = {
  id: '5309e613-0906-4413-8b0d-f9b528fa9bb8',
  version: '3',
  keys: [KEYS.wellness],
  createdBy: 'oobe',
  questions: [interests, howOften],
};

/**
 * A form can be served only if it's in this list. The first one with a matching id is taken, so
 * ids must stay unique.
 */
export const forms: readonly Form[] = [planForm, wellness, wellnessGamma];
