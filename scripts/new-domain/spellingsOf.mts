/** A domain's name in each spelling that the code needs. */
export interface Spellings {
  /** For example, blood-pressure. */
  kebab: string;
  /** For example, bloodPressure. */
  camel: string;
  /** For example, BloodPressure. */
  pascal: string;
  /** For example, BLOOD_PRESSURE. */
  constant: string;
}

export function spellingsOf(name: string): Spellings {
  if (!/^[a-z][a-z\d]*(-[a-z\d]+)*$/.test(name)) {
    throw new Error(`"${name}" is no name for a domain. Take one such as blood-pressure.`);
  }
  const pascal = name.replaceAll(/(?:^|-)(.)/g, (_, initial: string) => initial.toUpperCase());
  return {
    kebab: name,
    camel: name.charAt(0) + pascal.slice(1),
    pascal,
    constant: name.replaceAll('-', '_').toUpperCase(),
  };
}
