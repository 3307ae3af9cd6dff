import { useEffect, useState } from 'react';
import * as v from 'valibot';

import { RemoteConfiguration } from '#platform/configuration';
import { createLogger, describeError } from '#platform/utilities';
import { isHttpsAddress } from '#ui/pages';

const log = createLogger('PrivacyFaq');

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

/** Undefined until the address is known, and if it can't be read. */
export function usePrivacyFaqUrl(): string | undefined {
  const [url, setUrl] = useState<string>();

  useEffect(() => {
    fetchPrivacyFaqUrl().then(setUrl, (error: unknown) =>
      log.warn(`The address of the privacy questions is unknown: ${describeError(error)}`),
    );
  }, []);

  return url;
}
