import { Record, type RecordOf } from 'immutable';

// A questionnaire of the questionnaire service, and what somebody has answered. Lists and maps are
// never changed in place.

export const QuestionDomainType = {
  Nutrition: 'nutrition',
  Pfp: 'pfp',
  Sleep: 'sleep',
  Mindfulness: 'mindfulness',
  Oobe: 'oobe',
} as const;

export const QuestionFormat = {
  MultiSelect: 'multi_select',
  SingleSelect: 'single_select',
  RankOrder: 'rank_order',
  SingleSelectScroll: 'single_select_scroll',
  DatePicker: 'date_picker',
} as const;

export const QuestionCategory = {
  Goal: 'goal',
  Preference: 'preference',
  Feedback: 'feedback',
} as const;

interface AnswerOptionFields {
  /** The option's id, which answers refer to. */
  id: string;
  text: string;
  /**
   * Tags of the option: "type:headline" makes it a heading, and "is_recommended:true" recommends
   * it.
   */
  context?: string | readonly string[];
  subtitle?: string;
}

interface QuestionFields {
  id: string;
  version: string;
  isDeprecated: boolean;
  /** The domain that made the questionnaire: one of `QuestionDomainType`, or an unknown one. */
  createdBy: string;
  lastUpdated: string;
  /** The question's format: one of `QuestionFormat`, or an unknown one. */
  format: string;
  title: string;
  subtitle?: string;
  /** The question's category: one of `QuestionCategory`, or an unknown one. */
  category: string;
  createdDate: string;
  context?: string | readonly string[];
  options: readonly RAnswerOption[];
}

interface QuestionnaireFields {
  id: string;
  version: string;
  isDeprecated: boolean;
  createdBy: string;
  lastUpdated: string;
  questions: readonly RQuestion[];
}

interface UserQuestionAnswerFields {
  questionId: string;
  questionVersion: string;
  /** The chosen options, in the order in which they were chosen. */
  optionIds: readonly string[];
}

interface UserQuestionnaireAnswersFields {
  questionnaireId: string;
  questionnaireVersion: string;
  questionAnswers: readonly RUserQuestionAnswer[];
  /** When the service was last asked, in ISO 8601. */
  lastSync: string;
}

export type RAnswerOption = RecordOf<AnswerOptionFields>;
export const RAnswerOption = Record<AnswerOptionFields>({
  id: 'mock-id',
  text: 'mock-text',
  context: undefined,
  subtitle: undefined,
});

export type RQuestion = RecordOf<QuestionFields>;
export const RQuestion = Record<QuestionFields>({
  id: 'mock-id',
  version: '1',
  isDeprecated: false,
  createdBy: QuestionDomainType.Nutrition,
  lastUpdated: 'mock-date',
  format: QuestionFormat.MultiSelect,
  title: 'mock-title',
  subtitle: undefined,
  category: QuestionCategory.Goal,
  createdDate: 'mock-date',
  context: undefined,
  options: [],
});

export type RQuestionnaire = RecordOf<QuestionnaireFields>;
export const RQuestionnaire = Record<QuestionnaireFields>({
  id: 'mock-id',
  version: '1',
  isDeprecated: false,
  createdBy: QuestionDomainType.Nutrition,
  lastUpdated: 'mock-date',
  questions: [],
});

export type RUserQuestionAnswer = RecordOf<UserQuestionAnswerFields>;
export const RUserQuestionAnswer = Record<UserQuestionAnswerFields>({
  questionId: 'mock-id',
  questionVersion: '1',
  optionIds: [],
});

export type RUserQuestionnaireAnswers = RecordOf<UserQuestionnaireAnswersFields>;
export const RUserQuestionnaireAnswers = Record<UserQuestionnaireAnswersFields>({
  questionnaireId: 'mock-id',
  questionnaireVersion: '1',
  questionAnswers: [],
  lastSync: 'mock-date',
});

interface WobQuestFields {
  /** The questionnaires by their ids alone: a newer version replaces the one before. */
  questionnaires: ReadonlyMap<string, RQuestionnaire>;
  /** The answers by the questionnaires' ids. An empty record means that the person starts again. */
  userAnswers: ReadonlyMap<string, RUserQuestionnaireAnswers>;
}

export type RWobQuestState = RecordOf<WobQuestFields>;
export const RWobQuestState = Record<WobQuestFields>({
  questionnaires: new Map(),
  userAnswers: new Map(),
});
