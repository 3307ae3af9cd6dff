function setActivityExampleAttributeA(exampleAttributeA: string) {
  return { type: 'SET_MY_TEAM_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

function setActivityExampleAttributeB(exampleAttributeB: string) {
  return { type: 'SET_MY_TEAM_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const activityDomainActionCreators = {
  setActivityExampleAttributeA,
  setActivityExampleAttributeB,
};
