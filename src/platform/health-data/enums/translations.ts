import { Ethnicity, Sex } from './profile';

type ProfileText = string | null | undefined;

function translate<Member extends string>(text: ProfileText, members: Record<string, Member>) {
  return text == null ? null : Object.values(members).find((member) => member === text);
}

/** Null when the profile has no gender, and undefined when it has one that isn't known here. */
export function translateGenderToSex(gender: ProfileText): Sex | null | undefined {
  return translate(gender, Sex);
}

/** Null when the profile has no ethnicity, and undefined when it has one that isn't known here. */
export function translateToGraphQlEthnicity(ethnicity: ProfileText): Ethnicity | null | undefined {
  return translate(ethnicity, Ethnicity);
}
