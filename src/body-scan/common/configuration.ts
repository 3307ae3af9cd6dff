import * as v from 'valibot';

import { RemoteConfiguration } from '#platform/configuration';

const RivuzeVbcRemoteConfigName = 'RivuzeVbc-1.0';

const Configuration = v.object({
  /**
   * The address to which a slash and the session's id are added. The backup's address works the
   * same way.
   */
  orchestratorEndpoint: v.string(),
  /** The identity pool whose credentials open the sessions' temporary storage. */
  EASIdenzaPoolId: v.string(),
  EASIdenzaPoolRegion: v.string(),
  backupEndpoint: v.optional(v.string()),
  privacyFaqUrl: v.optional(v.string()),
});

export type RivuzeVbcConfiguration = v.InferOutput<typeof Configuration>;

/**
 * Fetches the configuration each time. Rejects if there is no such document, or it isn't usable.
 */
export async function fetchRemoteConfig(): Promise<RivuzeVbcConfiguration> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzeVbcRemoteConfigName);
  return v.parse(Configuration, document);
}
