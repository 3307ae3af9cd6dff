/**
 * Builds actions that carry the given value in their payload, where `as const` keeps each `type` a
 * literal that can tell them apart.
 */
function setMyTeamExampleAttributeA(exampleAttributeA: unknown) {
  return { type: 'SET_MY_TEAM_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

function setMyTeamExampleAttributeB(exampleAttributeB: unknown) {
  return { type: 'SET_MY_TEAM_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const myTeamActionCreators = { setMyTeamExampleAttributeA, setMyTeamExampleAttributeB };
