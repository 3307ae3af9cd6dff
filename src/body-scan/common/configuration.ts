import * as v from 'valibot';

import { RemoteConfiguration } from '#platform/configuration';

const RivuzeVbcRemoteConfigName = 'RivuzeVbc-1.0';

const Configuration = v.object({
  /** Followed by a slash and the session's id. So is the backup's. */
  orchestratorEndpoint: v.string(),
  /** The identity pool whose credentials open the sessions' temporary storage. */
  EASIdenzaPoolId: v.string(),
  EASIdenzaPoolRegion: v.string(),
  backupEndpoint: v.optional(v.string()),
  privacyFaqUrl: v.optional(v.string()),
});

export type RivuzeVbcConfiguration = v.InferOutput<typeof Configuration>;

/** Asks each time. It rejects when there is no such document, or it can't be used. */
export async function fetchRemoteConfig(): Promise<RivuzeVbcConfiguration> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzeVbcRemoteConfigName);
  return v.parse(Configuration, document);
}
