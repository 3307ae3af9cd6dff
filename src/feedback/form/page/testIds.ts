/**
 * Names the parts of the feedback page for tests; the alias, summary and description IDs also
 * serve as stems, to which the text field adds endings such as '-input'.
 */
export const TEST_ID_FEEDBACK_TYPE_TITLE = 'nordix-feedback-testID-feedback-type-title';
export const TEST_ID_FEEDBACK_TYPE_BUTTON = 'nordix-feedback-testID-feedback-type-button';
export const TEST_ID_CORVANE_ALIAS = 'nordix-feedback-testID-corvane-alias';
export const TEST_ID_SUMMARY = 'nordix-feedback-testID-summary';
export const TEST_ID_DESCRIPTION = 'nordix-feedback-testID-description';
export const TEST_ID_SUBMIT = 'nordix-feedback-testID-submit';
export const TEST_ID_CONFIRMATION_MODAL = 'nordix-feedback-testID-confirmation-modal';
export const TEST_ID_ERROR_MODAL = 'nordix-feedback-testID-error-modal';
