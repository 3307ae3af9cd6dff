/**
 * Creates a vocabulary whose values are the members' names, which is the form that services use.
 */
export function enumOf<const Name extends string>(names: readonly Name[]) {
  const members = Object.fromEntries(names.map((name) => [name, name]));
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `fromEntries` forgets its keys.
  return members as { readonly [Member in Name]: Member };
}
