/*
 * Serves questionnaires over HTTP and keeps one set of answers for each pair of person and form. A
 * request first has to name a person, and for a single form also carry a key that fits it; posted
 * answers are then checked against the form's options before they are stored. The routes and the
 * exported helpers for the simulator share the same state, so a posted goal is what `goalOf`
 * returns, and answers set through `answer` are what the GET route sends. Reading first carries
 * out deletions of personal data, and the DELETE route clears the same entries directly.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { done, json, Refusal } from '../../serving/answers';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';
import { forms, KEYS, planForm, type Form } from './forms';

/**
 * The settings use this one host for all stages. The key in the request tells the stages apart,
 * not the address.
 */
const HOST = 'questionnaires.simulated.test';

/**
 * The body of a POST, and also the form in which answers are stored. It checks the shape alone:
 * whether the ids belong to the questionnaire is left to `requireFitting`, which needs the form
 * for that.
 */
const Answers = v.object({
  questionnaireVersion: v.string(),
  createdBy: v.picklist(['nutrition', 'pfp', 'sleep', 'mindfulness', 'oobe']),
  questionResults: v.array(
    v.object({
      questionId: v.string(),
      questionVersion: v.string(),
      answerIds: v.array(v.string()),
    }),
  ),
});
type Answers = v.InferOutput<typeof Answers>;

/** Answers by person and questionnaire. */
const answers = simulatedState<Record<string, Answers>>('cloud.questionnaires.answers', () => ({}));
/**
 * One setting for the whole service, not one for each person or form.
 */
const statusOfPosts = simulatedState<200 | 201>('cloud.questionnaires.statusOfPosts', () => 200);

/**
 * For person "p1" and the plan this gives "p1/fitness-plan-intake". With an empty form id it gives
 * "p1/", the prefix that `forget` looks for. The slash matters there: without it, "p1" would also
 * match the entries of "p10".
 */
const keyOf = (personId: string, formId: string) => `${personId}/${formId}`;

/**
 * Removes the person's answers to all forms at once. Entries carry no time, so there is nothing to
 * select them by except the person.
 */
function forget(personId: string): void {
  const isOthers = ([key]: [string, Answers]) => !key.startsWith(keyOf(personId, ''));
  answers.update((all) => Object.fromEntries(Object.entries(all).filter(isOthers)));
}

whenDeleted('ALL_DATA', forget);

/**
 * Due deletions have to run before the state is read, or answers that they remove could still be
 * returned. The result is undefined if the person hasn't answered this form.
 */
function answersOf(personId: string, formId: string = planForm.id): Answers | undefined {
  carryOutDeletions();
  return answers.get()[keyOf(personId, formId)];
}

/** What the person has chosen in a question of the plan's questionnaire. */
const choiceOf = (personId: string, question: string): string | undefined =>
  answersOf(personId)?.questionResults.find(({ questionId }) => questionId === question)
    ?.answerIds[0];

/**
 * Replaces the earlier set as a whole and doesn't merge by question. After answers to `goal` and
 * `level`, storing a set with just `goal` leaves `levelOf` undefined.
 */
function put(personId: string, formId: string, given: Answers): void {
  answers.update((all) => ({ ...all, [keyOf(personId, formId)]: given }));
}

export const simulatedQuestionnaires = {
  /**
   * The answers that the person has last sent. Without an id, they are those to the plan's
   * questionnaire.
   */
  answersOf,

  /** The goal that the person has chosen in the plan's questionnaire: "LOSE_FAT", for one. */
  goalOf: (personId: string) => choiceOf(personId, 'goal'),

  /** How fit the person feels: "BEGINNER", for one. */
  levelOf: (personId: string) => choiceOf(personId, 'level'),

  /**
   * Answers a questionnaire as another phone of the person does. The answers are the options' ids
   * by question, such as `{ goal: ['GAIN_MUSCLE'] }`. Answers to another version count as none.
   */
  answer(
    personId: string,
    chosen: Readonly<Record<string, readonly string[]>>,
    { id, version }: Pick<Form, 'id' | 'version'> = planForm,
  ): void {
    // The lists are copied so that later changes to the caller's arrays don't reach the stored
    // answers. Unlike in the POST route, the ids aren't compared with the form's options here.
    const questionResults = Object.entries(chosen).map(([questionId, answerIds]) => ({
      questionId,
      questionVersion: '1',
      answerIds: [...answerIds],
    }));
    put(personId, id, { questionnaireVersion: version, createdBy: 'pfp', questionResults });
  },

  /**
   * Sets the status for sent answers. With 201 they are stored, but the status isn't the agreed
   * one.
   */
  setStatusOfPosts: (status: 200 | 201) => statusOfPosts.set(status),
};

/**
 * The order of the checks decides the status. A request without a key gets 401 even if the id is
 * unknown, and an unknown id gets 404 before the key is compared, because the accepted keys depend
 * on the form. The wellness key together with "fitness-plan-intake" ends in 403.
 */
function requireForm({ headers }: Request, id: string | undefined): Form {
  const key = headers.get('x-api-key');
  const form = forms.find((one) => one.id === id);
  // An empty header counts as a missing key, too.
  if (!key) throw new Refusal(401, 'The request has no key.');
  if (!form) throw new Refusal(404, 'There is no such questionnaire.');
  if (!form.keys.includes(key)) throw new Refusal(403, "The key isn't for this questionnaire.");
  return form;
}

/**
 * A fixed time keeps the served catalog the same from one run to the next.
 */
const LAST_UPDATED = '2025-05-02T09:00:00.000Z';

/**
 * Renames fields for the client: `id` becomes `questionnaireId` or `questionId`, and `options`
 * become `answers`. Headings stay in that list, with their `context`, so that the client can show
 * them in place.
 */
const describeForm = ({ id, version, createdBy, questions }: Form) => ({
  questionnaireId: id,
  questionnaireVersion: version,
  isDeprecated: false,
  createdBy,
  lastUpdated: LAST_UPDATED,
  questions: questions.map(({ id: questionId, options, ...question }) => ({
    ...question,
    questionId,
    questionVersion: '1',
    isDeprecated: false,
    createdBy,
    createdDate: LAST_UPDATED,
    lastUpdated: LAST_UPDATED,
    answers: options,
  })),
});

/**
 * Throws at the first question with an unfitting answer. Questions may be left out, and an empty
 * `answerIds` passes, because `every` holds for an empty list.
 */
function requireFitting({ questions }: Form, { questionResults }: Answers): void {
  for (const { questionId, answerIds } of questionResults) {
    const question = questions.find(({ id }) => id === questionId);
    // For a question that the form doesn't have, this gives undefined, which counts as not known,
    // so an answer to it is refused.
    const isKnown = (answer: string) =>
      question?.format === 'date_picker'
        ? /^\d{4}-\d\d-\d\d$/.test(answer)
        : question?.options.some(
            ({ id, context }) => id === answer && !context?.includes('type:headline'),
          );
    if (!answerIds.every(isKnown)) throw new Refusal(400, `"${questionId}" has no such answer.`);
  }
}

/** Asks the questions of the fitness plan and of wellness, and keeps each person's answers. */
export const questionnaires = {
  host: HOST,
  settings: {
    questionnairesHost: HOST,
    questionnairesGammaHost: HOST,
    questionnairesBetaHost: HOST,
    questionnairesDevHost: HOST,
    questionnairesPlanKey: KEYS.plan,
    questionnairesPlanGammaKey: KEYS.planGamma,
    questionnairesWellnessKey: KEYS.wellness,
    questionnairesWellnessGammaKey: KEYS.wellnessGamma,
  },
  promises: {
    'GET /external/catalog/v1/questionnaires/:id': {
      questionnaireId: true,
      questionnaireVersion: true,
      questions: [
        {
          questionId: true,
          questionVersion: true,
          format: true,
          category: true,
          title: true,
          answers: [{ id: true, text: true }],
        },
      ],
    },
    'GET /external/customers/v1/questionnaires/answers/:id': {
      questionnaireId: true,
      questionnaireVersion: true,
      questionResults: [{ questionId: true, questionVersion: true, answerIds: true }],
    },
  },
  routes: {
    'GET /external/catalog/v1/questionnaires/:id': (request, { id }) => {
      // The person isn't used for the reply. The call is here for its check.
      requirePerson(request.headers.get('map'));
      const form = requireForm(request, id);
      // Without the parameter, `get` gives null, which equals no version, so that request ends in
      // 404 as well.
      if (new URL(request.url).searchParams.get('version') !== form.version) {
        throw new Refusal(404, 'The questionnaire has no such version.');
      }
      return json(describeForm(form));
    },
    'GET /external/customers/v1/questionnaires/answers/:id': (request, { id }) => {
      const person = requirePerson(request.headers.get('map'));
      const form = requireForm(request, id);
      const given = answersOf(person.id, form.id);
      // Having no answers yet isn't an error, so this doesn't end in 404 as an unknown form does.
      if (!given) return done();
      const { questionnaireVersion, questionResults } = given;
      return json({ questionnaireId: form.id, questionnaireVersion, questionResults });
    },
    'POST /external/customers/v1/questionnaires/answers/:id': async (request, { id }) => {
      const person = requirePerson(request.headers.get('map'));
      const form = requireForm(request, id);
      const given = await readBody(request, Answers);
      // Has to come before `put`: refused answers then leave the person's earlier ones in place.
      requireFitting(form, given);
      put(person.id, form.id, given);
      return new Response('Stored.', { status: statusOfPosts.get() });
    },
    'DELETE /external/customers/v1': (request) => {
      forget(requirePerson(request.headers.get('map')).id);
      return done();
    },
  },
} satisfies Service;
