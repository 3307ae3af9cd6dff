/**
 * Names a part, such as "page_title"; without a parent ID, there's none.
 */
export const innerTestID = (testID: string | undefined, suffix: string | number) =>
  testID && `${testID}_${suffix}`;
