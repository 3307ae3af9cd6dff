import { useEffect, useState } from 'react';
import * as v from 'valibot';

import { RivuzePrivacyRemoteConfigName } from '#identity/privacy-common';
import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { RemoteConfiguration } from '#platform/configuration';
import { describeError, Log } from '#platform/utilities';
import { isHttpsAddress } from '#ui/pages';

const PrivacyDocument = v.object({
  PRIVACY_EDUCATION_URL: v.pipe(v.string(), v.check(isHttpsAddress, 'It is no HTTPS address.')),
});

/** Empty until the address is known, and if it can't be read. */
export function usePrivacyFaqUrl(): string {
  const [url, setUrl] = useState('');

  useEffect(() => {
    RemoteConfiguration.getRemoteConfiguration(RivuzePrivacyRemoteConfigName)
      .then((document) => setUrl(v.parse(PrivacyDocument, document).PRIVACY_EDUCATION_URL))
      .catch((error: unknown) =>
        Log.error(NUTRITION_ERROR_LOG_TAG, `No privacy address: ${describeError(error)}`),
      );
  }, []);

  return url;
}
