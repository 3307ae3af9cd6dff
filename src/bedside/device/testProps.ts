/** Marks a control for tests. What the screen reader says of it are the control's own words. */
export const testProps = (testID: string) => ({ testID });
