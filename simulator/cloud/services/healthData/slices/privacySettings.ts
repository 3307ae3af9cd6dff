/*
 * Keeps one record of privacy choices for each person in simulated state, and serves it through a
 * query and a mutation. A write replaces the whole record, and the deletion of all data with the
 * profile goes through the same write with undefined. Before the new record is stored, the write
 * compares it with the old one and calls the registered stores if the cloud backup has ended.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { resolver, type Slice } from '../Slice';
import { carryOutDeletions, whenDeleted } from './dataDeletion';

const Settings = v.object({
  vbcOptInCloudStorage: v.nullish(v.boolean()),
  optInForSayra: v.nullish(v.boolean()),
  usePinForSayra: v.nullish(v.boolean()),
  optInForSayraPinTimeOut: v.nullish(v.boolean()),
});

type Settings = v.InferOutput<typeof Settings>;

const settings = simulatedState<Partial<Record<string, Settings>>>(
  'cloud.healthData.privacySettings',
  () => ({}),
);

/** The person's privacy settings. Undefined until they have made a choice. */
export function privacySettingsOf(personId: string): Settings | undefined {
  // Comes before the read, as a deletion carried out here may clear the very record that is asked
  // for.
  carryOutDeletions();
  return settings.get()[personId];
}

const backups: ((personId: string) => void)[] = [];

/**
 * Registers a store of body scans' files, which deletes them when their owner turns the backup off.
 */
export const onBackupLeft = (empty: (personId: string) => void) => void backups.push(empty);

export function setPrivacySettings(personId: string, whole: Settings | undefined): void {
  // Has to be read before the update below. Only leaving true counts: true followed by false,
  // null, a missing field or no record empties the stores, while a first choice of false empties
  // nothing.
  const hadBackup = settings.get()[personId]?.vbcOptInCloudStorage === true;
  if (hadBackup && !whole?.vbcOptInCloudStorage) backups.forEach((empty) => empty(personId));
  // With undefined the person's key stays but holds nothing, which reads the same as never having
  // chosen.
  settings.update((all) => ({ ...all, [personId]: whole }));
}

whenDeleted('ALL_DATA_AND_PROFILE', (personId) => setPrivacySettings(personId, undefined));

const FIELDS = `
  vbcOptInCloudStorage: Boolean
  optInForSayra: Boolean
  usePinForSayra: Boolean
  optInForSayraPinTimeOut: Boolean
`;

export const privacySettings: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      getPrivacySettings: PrivacySettings
    }

    extend type Mutation {
      "Replaces the whole record."
      createOrUpdatePrivacySettings(input: PrivacySettingsInput!): PrivacySettings!
    }

    type PrivacySettings { ${FIELDS} }
    input PrivacySettingsInput @invented { # The fields are those of PrivacySettings.
      ${FIELDS}
    }
  `,
  resolvers: {
    getPrivacySettings: (_, { personId }) => privacySettingsOf(personId),
    createOrUpdatePrivacySettings: resolver(
      v.object({ input: Settings }),
      ({ input }, { personId }) => {
        setPrivacySettings(personId, input);
        return input;
      },
    ),
  },
};
