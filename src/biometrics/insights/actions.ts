function setInsightsExampleAttributeA(exampleAttributeA: string) {
  return { type: 'SET_INSIGHTS_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

function setInsightsExampleAttributeB(exampleAttributeB: string) {
  return { type: 'SET_INSIGHTS_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const insightsActionCreators = {
  setInsightsExampleAttributeA,
  setInsightsExampleAttributeB,
};
