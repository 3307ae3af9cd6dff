/**
 * Builds the two example actions; "as const" keeps each type a literal, so that handlers can tell
 * the actions apart.
 */
function setSaffoExampleAttributeA(exampleAttributeA: string) {
  return { type: 'SET_SAFFO_EXAMPLE_ATTRIBUTE_A', payload: { exampleAttributeA } } as const;
}

function setSaffoExampleAttributeB(exampleAttributeB: string) {
  return { type: 'SET_SAFFO_EXAMPLE_ATTRIBUTE_B', payload: { exampleAttributeB } } as const;
}

export const saffoActionCreators = { setSaffoExampleAttributeA, setSaffoExampleAttributeB };
