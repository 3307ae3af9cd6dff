/** A vocabulary of the service's schema. Each member's value is its name: that is how it travels. */
export function enumOf<const Name extends string>(names: readonly Name[]) {
  const members = Object.fromEntries(names.map((name) => [name, name]));
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `fromEntries` forgets its keys.
  return members as { readonly [Member in Name]: Member };
}
