/*
 * Sends the events of the completion sheet, with the piece's id and kind. `void` drops the
 * promise, so callers go on at once.
 */
import { sleepDomainLogEvent } from '../landing/figures';

/**
 * Also part of test ids and string keys, so a new name has to be changed there as well.
 */
export type Vote = 'up' | 'down';

/** What people make of a piece that they have played. */
export const SleepSinglesCompletionModalAnalytics = {
  reportDoneButtonPress: (contentId: string, singlesType: string) =>
    void sleepDomainLogEvent('sleep_singles_completion_done', { contentId, singlesType }),
  reportExitButtonPress: (contentId: string, singlesType: string) =>
    void sleepDomainLogEvent('sleep_singles_completion_exit', { contentId, singlesType }),
  reportVote: (contentId: string, singlesType: string, vote: Vote) =>
    void sleepDomainLogEvent('sleep_singles_completion_vote', { contentId, singlesType, vote }),
};
