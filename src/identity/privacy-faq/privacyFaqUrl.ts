import * as v from 'valibot';

import { RemoteConfiguration } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { isHttpsAddress } from '#ui/pages';

/** The remote document with the address. */
const RivuzePrivacyRemoteConfigName = 'RivuzePrivacy-1.0';

const PrivacyDocument = v.object({
  PRIVACY_EDUCATION_URL: v.pipe(v.string(), v.check(isHttpsAddress, 'It is no HTTPS address.')),
});

/** Loads the address of the questions and answers about privacy. It has no time limit. */
export async function fetchPrivacyFaqUrl(): Promise<string> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzePrivacyRemoteConfigName);
  return v.parse(PrivacyDocument, document).PRIVACY_EDUCATION_URL;
}

/** The address of the questions and answers. Undefined until it's known. */
export const usePrivacyFaqUrl = (): string | undefined => useAsyncLoader(fetchPrivacyFaqUrl).value;
