import { RQuestionnaire } from '#fitness-plan';

import type { Chosen } from './answering';

/** Where somebody stands in a questionnaire. */
export interface Progress {
  phase: 'loading' | 'unloaded' | 'asking' | 'saving' | 'unsaved' | 'done';
  questionnaire: RQuestionnaire;
  chosen: Chosen;
  /** The place of the question that shows. */
  index: number;
}

export const START: Progress = {
  phase: 'loading',
  questionnaire: RQuestionnaire(),
  chosen: {},
  index: 0,
};

/** The events of a questionnaire, with their details. */
export interface Events {
  loaded: Omit<Progress, 'phase'>;
  failed: null;
  retried: null;
  answered: readonly string[];
  continued: null;
  wentBack: null;
  saved: null;
}

type Rules = {
  [Name in keyof Events]?: (progress: Progress, brought: Events[Name]) => Partial<Progress>;
};

const isLast = ({ questionnaire: { questions }, index }: Progress) => index >= questions.length - 1;

const TABLE: Record<Progress['phase'], Rules> = {
  loading: {
    loaded: (_, found) => ({ ...found, phase: 'asking' }),
    failed: () => ({ phase: 'unloaded' }),
  },
  unloaded: { retried: () => ({ phase: 'loading' }) },
  asking: {
    answered({ questionnaire, chosen, index }, optionIds) {
      const question = questionnaire.questions[index];
      return question ? { chosen: { ...chosen, [question.id]: optionIds } } : {};
    },
    continued: (progress) =>
      isLast(progress) ? { phase: 'saving' } : { index: progress.index + 1 },
    wentBack: ({ index }) => ({ index: Math.max(0, index - 1) }),
  },
  saving: {
    saved: () => ({ phase: 'done' }),
    failed: () => ({ phase: 'unsaved' }),
  },
  unsaved: {
    retried: () => ({ phase: 'saving' }),
    wentBack: () => ({ phase: 'asking' }),
  },
  done: {},
};

export function advance<Name extends keyof Events>(
  progress: Progress,
  name: Name,
  brought: Events[Name],
): Progress {
  const rules: Rules = TABLE[progress.phase];
  const change = rules[name]?.(progress, brought);
  return change ? { ...progress, ...change } : progress;
}
