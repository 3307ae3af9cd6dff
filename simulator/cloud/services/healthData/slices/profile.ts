/*
 * Stores what each person has said of themselves, starting with two people, and serves it through
 * a query and a mutation. Writes replace the profile without merging, so a caller that wants to
 * change one field has to send the others again. The deletion that includes the profile uses the
 * same write, with undefined.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { resolver, type Slice } from '../Slice';
import { carryOutDeletions, whenDeleted } from './dataDeletion';

const Profile = v.object({
  sex: v.nullish(v.string()),
  birthYear: v.nullish(v.number()),
  birthMonth: v.nullish(v.number()),
  birthDay: v.nullish(v.number()),
  rosselWrist: v.nullish(v.string()),
  ethnicity: v.nullish(v.string()),
});

type Profile = v.InferOutput<typeof Profile>;

/**
 * Jonas has no ethnicity, so a profile with a missing field exists from the start, beside Maya's
 * full one.
 */
const profiles = simulatedState<Partial<Record<string, Profile>>>(
  'cloud.healthData.profiles',
  () => ({
    'person-maya': {
      sex: 'Female',
      birthYear: 1991,
      birthMonth: 4,
      birthDay: 17,
      rosselWrist: 'Left',
      ethnicity: 'White',
    },
    'person-jonas': {
      sex: 'Male',
      birthYear: 1978,
      birthMonth: 11,
      birthDay: 2,
      rosselWrist: 'Right',
    },
  }),
);

export function profileOf(personId: string): Profile | undefined {
  // Deletions that are carried out here can remove the profile, so the lookup has to come after.
  carryOutDeletions();
  return profiles.get()[personId];
}

export function setProfile(personId: string, whole: Profile | undefined): void {
  // Copies the outer record and swaps one entry, so other people's profiles are kept as they are.
  profiles.update((all) => ({ ...all, [personId]: whole }));
}

whenDeleted('ALL_DATA_AND_PROFILE', (personId) => setProfile(personId, undefined));

const FIELDS = `
  sex: Sex
  birthYear: Int
  birthMonth: Int
  birthDay: Int
  rosselWrist: BodySide
  ethnicity: Ethnicity
`;

/** The person's profile. Height and weight are stored as records instead. */
export const profile: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      userProfile: UserProfile
    }

    extend type Mutation {
      "Stores exactly what it is sent: a field that is left out is gone."
      createOrUpdateUserProfile(input: UserProfileInput!): UserProfile!
    }

    enum Sex {
      Female
      Male
    }

    enum BodySide {
      Left
      Right
    }

    scalar Ethnicity

    type UserProfile { ${FIELDS} }
    input UserProfileInput { ${FIELDS} }
  `,
  resolvers: {
    userProfile: (_, { personId }) => profileOf(personId),
    createOrUpdateUserProfile: resolver(v.object({ input: Profile }), ({ input }, { personId }) => {
      // The input is both stored and returned, so the answer shows null for whatever was left out.
      setProfile(personId, input);
      return input;
    }),
  },
};
