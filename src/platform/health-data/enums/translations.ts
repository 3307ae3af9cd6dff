import { Ethnicity, Sex } from './profile';

type ProfileText = string | null | undefined;

function translate<Member extends string>(text: ProfileText, members: Record<string, Member>) {
  return text == null ? null : Object.values(members).find((member) => member === text);
}

/** Translates a gender. Null when the profile has none, and undefined for an unknown one. */
export function translateGenderToSex(gender: ProfileText): Sex | null | undefined {
  return translate(gender, Sex);
}

/** Translates an ethnicity. Null when the profile has none, and undefined for an unknown one. */
export function translateToGraphQlEthnicity(ethnicity: ProfileText): Ethnicity | null | undefined {
  return translate(ethnicity, Ethnicity);
}
