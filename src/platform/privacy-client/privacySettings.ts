import * as v from 'valibot';

import { defineMutation, defineQuery } from '#platform/health-data';
import type { FieldsOf } from '#platform/utilities';

/** A person's privacy settings. Those that they haven't chosen yet are undefined. */
export interface PrivacySettings {
  /** Whether body scan images may be stored in the cloud. */
  vbcOptInCloudStorage?: boolean;
  /** Whether the voice assistant may use the person's health data. */
  optInForSayra?: boolean;
  /** Whether the voice assistant must ask for the person's PIN first. */
  usePinForSayra?: boolean;
  /** Whether the voice assistant's PIN times out. */
  optInForSayraPinTimeOut?: boolean;
}

const Choice = v.pipe(
  v.nullish(v.boolean()),
  v.transform((choice) => choice ?? undefined),
);

export const PrivacySettings: v.GenericSchema<unknown, PrivacySettings> = v.object({
  vbcOptInCloudStorage: Choice,
  optInForSayra: Choice,
  usePinForSayra: Choice,
  optInForSayraPinTimeOut: Choice,
} satisfies FieldsOf<PrivacySettings>);

const CHOICES = `
  vbcOptInCloudStorage
  optInForSayra
  usePinForSayra
  optInForSayraPinTimeOut
`;

export const QueryPrivacySettings = defineQuery({
  document: `query GetPrivacySettings { getPrivacySettings { ${CHOICES} } }`,
  answer: v.object({ getPrivacySettings: v.nullable(PrivacySettings, {}) }),
});

export const MutationPrivacySettings = defineMutation({
  document: `
    mutation CreateOrUpdatePrivacySettings($input: PrivacySettingsInput!) {
      createOrUpdatePrivacySettings(input: $input) { ${CHOICES} }
    }
  `,
  variables: v.object({ input: PrivacySettings }),
  answer: v.object({ createOrUpdatePrivacySettings: v.nullable(PrivacySettings) }),
});
