/*
 * Replaces the state of the full-page modal as a whole, so nothing of an earlier message stays.
 */
import type { CommonHandlers } from './CommonHandlers';
import {
  createFullPageModalState,
  type AllowAppUsage,
  type FullPageModalReason,
} from './CommonInitState';

interface FullPageModalOptions {
  reason?: FullPageModalReason | null;
  allowAppUsage?: AllowAppUsage;
}

/**
 * Shows or hides the full-page message. Without options it's about an unhealthy band session, and
 * can be closed.
 */
export function toggleFullPageModalAction(show: boolean, options?: FullPageModalOptions) {
  // The defaults stand in for missing `options` as a whole, not field by field. With `{
  // allowAppUsage: 'Blocked' }` the reason is undefined, which the record reads as its default
  // null, not as 'SessionUnhealthy'.
  const { reason, allowAppUsage }: FullPageModalOptions = options ?? {
    reason: show ? 'SessionUnhealthy' : null,
    allowAppUsage: 'Allowed',
  };
  return { type: 'FULL_PAGE_MODAL_TOGGLE', payload: { show, reason, allowAppUsage } } as const;
}

export const fullPageModalActionCreator = { toggleFullPageModalAction };

export const fullPageModalReducer: CommonHandlers<typeof fullPageModalActionCreator> = {
  FULL_PAGE_MODAL_TOGGLE: (state, { payload }) =>
    state.set('fullPageModal', createFullPageModalState(payload)),
};
