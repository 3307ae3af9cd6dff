import { enumOf } from '#platform/utilities';

// These two have the same members. They are TypeScript enums, so that one can't be used for the
// other by mistake.
export enum Sex {
  Female = 'Female',
  Male = 'Male',
}

export enum Gender {
  Female = 'Female',
  Male = 'Male',
}

/** The ethnicity in a person's profile. */
export const Ethnicity = enumOf([
  'AmericasNative',
  'Asian',
  'BlackAfrican',
  'Hispanic',
  'MiddleEasternNorthAfrican',
  'Other',
  'PacificIslander',
  'White',
]);
export type Ethnicity = keyof typeof Ethnicity;

/** A side of the body in a person's profile. */
export const BodySide = enumOf(['Left', 'Right']);
export type BodySide = keyof typeof BodySide;
