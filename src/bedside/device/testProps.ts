/**
 * Marks a control for tests. It isn't the label for screen readers, which is the control's own
 * text.
 */
export const testProps = (testID: string) => ({ testID });
