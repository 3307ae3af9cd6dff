import * as v from 'valibot';

import { dispatch } from '#core/store';
import {
  REMOTE_CONFIG_CLIENT_SIDE_TIMEOUT_MS,
  RivuzePrivacyRemoteConfigName,
} from '#identity/privacy-common';
import { RemoteConfiguration } from '#platform/configuration';
import { describeError, timeout } from '#platform/utilities';
import { isHttpsAddress } from '#ui/pages';

import { privacyActionCreators as actions } from '../actions';
import { log } from '../log';

const PrivacyDocument = v.object({
  PRIVACY_EDUCATION_URL: v.pipe(v.string(), v.check(isHttpsAddress, 'It is no HTTPS address.')),
});

/** Puts the address, or the failure, into the store. */
export async function fetchPrivacyFaqUrl(): Promise<void> {
  dispatch(actions.setFetchingPrivacyEducation());
  try {
    const document = await timeout(
      RemoteConfiguration.getRemoteConfiguration(RivuzePrivacyRemoteConfigName),
      REMOTE_CONFIG_CLIENT_SIDE_TIMEOUT_MS,
    );
    const url = v.parse(PrivacyDocument, document).PRIVACY_EDUCATION_URL;
    dispatch(actions.setPrivacyEducationContent({ url }));
  } catch (error) {
    log.error(`could not find the privacy education page: ${describeError(error)}`);
    dispatch(actions.setPrivacyEducationError(error));
  }
}
