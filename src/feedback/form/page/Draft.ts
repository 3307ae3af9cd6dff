import type { FeedbackType } from '../report/FeedbackType';
import { getString } from '../strings';

export interface Draft {
  feedbackType: FeedbackType;
  alias: string;
  summary: string;
  description: string;
}

/** The empty text where a field is in order. */
export type DraftErrors = Record<'alias' | 'summary' | 'description', string>;

export const NO_ERRORS: DraftErrors = { alias: '', summary: '', description: '' };

const ALIAS_PATTERN = /^[a-z]+$/;

function checkAlias(alias: string): string {
  if (alias === '') return getString('alias_missing');
  return ALIAS_PATTERN.test(alias) ? '' : getString('alias_invalid');
}

export function checkDraft({ alias, summary, description }: Draft): DraftErrors {
  return {
    alias: checkAlias(alias),
    summary: summary.trim() ? '' : getString('summary_missing'),
    description: description.trim() ? '' : getString('description_missing'),
  };
}
