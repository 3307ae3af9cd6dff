import type { BodySide, Ethnicity, Sex } from '#platform/health-data';

export interface UserProfile {
  sex?: Sex;
  birthYear?: number;
  /** The month of birth, from 1 to 12. */
  birthMonth?: number;
  birthDay?: number;
  /** The wrist that wears the band. */
  rosselWrist?: BodySide;
  /** The height in meters. */
  height?: number;
  /** The weight in kilograms. */
  weight?: number;
  ethnicity?: Ethnicity;
}

/** The items that people edit separately. "Birthdate" has three fields. */
export type ProfileItem =
  | 'Name'
  | 'Birthdate'
  | 'Sex'
  | 'RosselWrist'
  | 'Height'
  | 'Weight'
  | 'Ethnicity';

type EditableFields = UserProfile & { name?: string };

/** A change of one field: `{ type: 'height', value: 1.72 }`. */
export type ProfileChange = {
  [Field in keyof Required<EditableFields>]: { type: Field; value: EditableFields[Field] };
}[keyof EditableFields];

export interface UserProfileData {
  isLoading: boolean;
  /** Whether the last load has failed. `userProfile` is then the last known one. */
  hasFailed: boolean;
  userProfile: UserProfile;
  /** Loads the profile again. */
  refreshUserProfile: () => Promise<void>;
  /**
   * Stores the changes of one item, and then loads the profile again. Answers false after a
   * failure.
   */
  updateUserProfile: (changes: readonly ProfileChange[], item: ProfileItem) => Promise<boolean>;
}
