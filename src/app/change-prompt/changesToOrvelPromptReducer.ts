export interface ChangePromptState {
  /** Whether the stored flag has been read. */
  initializationIsComplete: boolean;
  hasBeenPrompted: boolean;
  promptIsVisible: boolean;
}

const COMPLETE_INITIALIZATION = 0;
const PROMPT_CHANGES_TO_USER = 1;
const DISMISS_PROMPT = 2;

type ChangePromptAction =
  | { type: typeof COMPLETE_INITIALIZATION; data: { hasBeenPrompted: boolean } }
  | { type: typeof PROMPT_CHANGES_TO_USER }
  | { type: typeof DISMISS_PROMPT };

export const changesToOrvelPromptActionCreators = {
  initializeAction: (hasBeenPrompted: boolean): ChangePromptAction => ({
    type: COMPLETE_INITIALIZATION,
    data: { hasBeenPrompted },
  }),
  promptChangesToUserAction: { type: PROMPT_CHANGES_TO_USER },
  dismissPromptAction: { type: DISMISS_PROMPT },
} as const;

export function changesToOrvelPromptReducer(
  state: ChangePromptState,
  action: ChangePromptAction,
): ChangePromptState {
  switch (action.type) {
    case COMPLETE_INITIALIZATION:
      return { ...state, ...action.data, initializationIsComplete: true };
    case PROMPT_CHANGES_TO_USER:
      return { ...state, promptIsVisible: true, hasBeenPrompted: true };
    case DISMISS_PROMPT:
      return { ...state, promptIsVisible: false };
    default:
      return state;
  }
}
