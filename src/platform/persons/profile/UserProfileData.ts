import type { BodySide, Ethnicity, Sex } from '#platform/health-data';

export interface UserProfile {
  sex?: Sex;
  birthYear?: number;
  /** From 1 to 12. */
  birthMonth?: number;
  birthDay?: number;
  /** The wrist that wears the band. */
  rosselWrist?: BodySide;
  /** In metres. */
  height?: number;
  /** In kilograms. */
  weight?: number;
  ethnicity?: Ethnicity;
}

/** What a person edits at one time. "Birthdate" is three fields. */
export type ProfileItem =
  | 'Name'
  | 'Birthdate'
  | 'Sex'
  | 'RosselWrist'
  | 'Height'
  | 'Weight'
  | 'Ethnicity';

type EditableFields = UserProfile & { name?: string };

/** A field and its new value: `{ type: 'height', value: 1.72 }`. */
export type ProfileChange = {
  [Field in keyof Required<EditableFields>]: { type: Field; value: EditableFields[Field] };
}[keyof EditableFields];

export interface UserProfileData {
  isLoading: boolean;
  /** The last load has failed: `userProfile` is what was known before it. */
  hasFailed: boolean;
  userProfile: UserProfile;
  /** Fetches the profile again. */
  refreshUserProfile: () => Promise<void>;
  /** Stores the changes of one item, and then refreshes. After a failure it answers false. */
  updateUserProfile: (changes: readonly ProfileChange[], item: ProfileItem) => Promise<boolean>;
}
