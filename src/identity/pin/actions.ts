function setRivuzeIdentityExampleAttributeA(exampleAttributeA: string) {
  return {
    type: 'SET_RIVUZE_IDENTITY_EXAMPLE_ATTRIBUTE_A',
    payload: { exampleAttributeA },
  } as const;
}

function setRivuzeIdentityExampleAttributeB(exampleAttributeB: string) {
  return {
    type: 'SET_RIVUZE_IDENTITY_EXAMPLE_ATTRIBUTE_B',
    payload: { exampleAttributeB },
  } as const;
}

export const rivuzeIdentityActionCreators = {
  setRivuzeIdentityExampleAttributeA,
  setRivuzeIdentityExampleAttributeB,
};
