import * as v from 'valibot';

import {
  RAnswerOption,
  RQuestion,
  RQuestionnaire,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
} from '#fitness-plan';

// The service's JSON, turned into records. What a question can't do without has to be there.

const optional = <Value>(form: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(form), undefined);

const text = optional(v.string());
const yesOrNo = optional(v.boolean());
const tags = optional(v.union([v.string(), v.array(v.string())]));

const OptionDocument = v.pipe(
  v.object({ id: v.string(), text: v.string(), context: tags, subtitle: text }),
  v.transform((option) => RAnswerOption(option)),
);

const QuestionDocument = v.pipe(
  v.object({
    questionId: v.string(),
    questionVersion: v.string(),
    isDeprecated: yesOrNo,
    createdBy: text,
    lastUpdated: text,
    format: text,
    title: v.string(),
    subtitle: text,
    category: text,
    createdDate: text,
    context: tags,
    answers: v.array(OptionDocument),
  }),
  v.transform(({ questionId, questionVersion, answers, ...question }) =>
    RQuestion({ ...question, id: questionId, version: questionVersion, options: answers }),
  ),
);

export const QuestionnaireDocument = v.pipe(
  v.object({
    questionnaireId: v.string(),
    questionnaireVersion: v.string(),
    isDeprecated: yesOrNo,
    createdBy: text,
    lastUpdated: text,
    questions: v.array(QuestionDocument),
  }),
  v.transform(({ questionnaireId, questionnaireVersion, ...questionnaire }) =>
    RQuestionnaire({ ...questionnaire, id: questionnaireId, version: questionnaireVersion }),
  ),
);

const ResultDocument = v.pipe(
  v.object({
    questionId: v.string(),
    questionVersion: v.string(),
    answerIds: v.array(v.string()),
  }),
  v.transform(({ answerIds, ...result }) =>
    RUserQuestionAnswer({ ...result, optionIds: answerIds }),
  ),
);

export const AnswersDocument = v.pipe(
  v.object({
    questionnaireId: v.string(),
    questionnaireVersion: v.string(),
    questionResults: v.array(ResultDocument),
  }),
  v.transform(({ questionResults, ...answers }) =>
    RUserQuestionnaireAnswers({
      ...answers,
      questionAnswers: questionResults,
      lastSync: new Date().toISOString(),
    }),
  ),
);
