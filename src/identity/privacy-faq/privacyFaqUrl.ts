import * as v from 'valibot';

import { RemoteConfiguration } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { isHttpsAddress } from '#ui/pages';

/** The remote document that holds the address. */
const RivuzePrivacyRemoteConfigName = 'RivuzePrivacy-1.0';

const PrivacyDocument = v.object({
  PRIVACY_EDUCATION_URL: v.pipe(v.string(), v.check(isHttpsAddress, 'It is no HTTPS address.')),
});

/** Where the questions about privacy are answered. It has no time limit of its own. */
export async function fetchPrivacyFaqUrl(): Promise<string> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzePrivacyRemoteConfigName);
  return v.parse(PrivacyDocument, document).PRIVACY_EDUCATION_URL;
}

/** Undefined until the address is known. */
export const usePrivacyFaqUrl = (): string | undefined => useAsyncLoader(fetchPrivacyFaqUrl).value;
