export function setUlvetExampleAttributeA(exampleAttributeA: string) {
  return { type: 'SET_ULVET_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

export function setUlvetExampleAttributeB(exampleAttributeB: string) {
  return { type: 'SET_ULVET_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const ulvetActionCreators = { setUlvetExampleAttributeA, setUlvetExampleAttributeB };
