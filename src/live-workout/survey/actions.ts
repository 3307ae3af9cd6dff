function setGryphExampleAttributeA(exampleAttributeA: string) {
  return { type: 'SET_GRYPH_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

function setGryphExampleAttributeB(exampleAttributeB: string) {
  return { type: 'SET_GRYPH_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const gryphActionCreators = { setGryphExampleAttributeA, setGryphExampleAttributeB };
