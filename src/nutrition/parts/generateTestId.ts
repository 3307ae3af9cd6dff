/** The test id of a part within a component that has one itself. */
export const generateTestId = (enclosingTestId: string, ownId: string) =>
  `${ownId}-${enclosingTestId}`;
