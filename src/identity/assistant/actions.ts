/**
 * Builds actions that carry one example attribute each; `as const` keeps their types literal, so
 * that a check of `type` narrows the payload.
 */
function setQueloExampleAttributeA(exampleAttributeA: string) {
  return {
    type: 'SET_QUELO_EXAMPLE_ATTRIBUTE_A',
    payload: { exampleAttributeA },
  } as const;
}

function setQueloExampleAttributeB(exampleAttributeB: string) {
  return {
    type: 'SET_QUELO_EXAMPLE_ATTRIBUTE_B',
    payload: { exampleAttributeB },
  } as const;
}

export const queloActionCreators = {
  setQueloExampleAttributeA,
  setQueloExampleAttributeB,
};
