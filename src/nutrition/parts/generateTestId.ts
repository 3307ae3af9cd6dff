/** The test id of a part within a component that has its own. */
export const generateTestId = (enclosingTestId: string, ownId: string) =>
  `${ownId}-${enclosingTestId}`;
