import * as v from 'valibot';

import {
  QuestionDomainType,
  RAnswerOption,
  RQuestion,
  RQuestionnaire,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
} from '#fitness-plan';
import { ifReadable, readableItemsOf } from '#platform/utilities';

// Schemas that turn the service's JSON into records. Unusable items are left out.

const text = ifReadable(v.string());
const yesOrNo = ifReadable(v.boolean());
const tags = ifReadable(v.union([v.string(), v.array(v.string())]));
/** Versions are compared as texts. */
const version = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

const OptionDocument = v.pipe(
  v.object({ id: v.string(), text: v.string(), context: tags, subtitle: text }),
  v.transform((option) => RAnswerOption(option)),
);

const QuestionDocument = v.pipe(
  v.object({
    questionId: v.string(),
    questionVersion: ifReadable(version),
    isDeprecated: yesOrNo,
    createdBy: text,
    lastUpdated: text,
    format: text,
    title: v.string(),
    subtitle: text,
    category: text,
    createdDate: text,
    context: tags,
    /** The options to choose from. A question for a date has none. */
    answers: v.nullish(readableItemsOf('answers to choose from', OptionDocument), []),
  }),
  v.transform(({ questionId, questionVersion, answers, ...question }) =>
    RQuestion({ ...question, id: questionId, version: questionVersion, options: answers }),
  ),
);

export const QuestionnaireDocument = v.pipe(
  v.object({
    questionnaireId: v.string(),
    questionnaireVersion: version,
    isDeprecated: yesOrNo,
    /** Answers are sent with this name, and the service accepts no other. */
    createdBy: v.fallback(v.enum(QuestionDomainType), QuestionDomainType.Pfp),
    lastUpdated: text,
    questions: readableItemsOf('questions', QuestionDocument),
  }),
  v.transform(({ questionnaireId, questionnaireVersion, ...questionnaire }) =>
    RQuestionnaire({ ...questionnaire, id: questionnaireId, version: questionnaireVersion }),
  ),
);

const ResultDocument = v.pipe(
  v.object({
    questionId: v.string(),
    questionVersion: ifReadable(version),
    answerIds: v.array(v.string()),
  }),
  v.transform(({ answerIds, ...result }) =>
    RUserQuestionAnswer({ ...result, optionIds: answerIds }),
  ),
);

export const AnswersDocument = v.pipe(
  v.object({
    questionnaireId: v.string(),
    questionnaireVersion: version,
    /** Given answers that can't be read count as none: the questions can be answered again. */
    questionResults: v.fallback(readableItemsOf('given answers', ResultDocument), []),
  }),
  v.transform(({ questionResults, ...answers }) =>
    RUserQuestionnaireAnswers({
      ...answers,
      questionAnswers: questionResults,
      lastSync: new Date().toISOString(),
    }),
  ),
);
