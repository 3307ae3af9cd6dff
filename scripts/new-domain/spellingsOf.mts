/** A domain's name in every case that the code needs. */
export interface Spellings {
  /** blood-pressure */
  kebab: string;
  /** bloodPressure */
  camel: string;
  /** BloodPressure */
  pascal: string;
  /** BLOOD_PRESSURE */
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
