import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

import { FEEDBACK_TYPES } from '../report/FeedbackType';
import { getString } from '../strings';

const Draft = v.object({
  /**
   * The draft's id, which changes with each edit. If a report is sent again with the same id, the
   * service only files it once.
   */
  id: v.string(),
  feedbackType: v.picklist(FEEDBACK_TYPES),
  alias: v.string(),
  summary: v.string(),
  description: v.string(),
});

export type Draft = v.InferOutput<typeof Draft>;

/** A report that was written but not sent, for when the form is opened again. */
export const keptDraft = createPersonRecord('feedbackDraft', Draft, { isOnlyCopy: true });

/** The errors of the fields. A valid field has an empty text. */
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
