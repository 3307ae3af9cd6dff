import { dispatch } from '#core/store';
import { fetchPrivacyFaqUrl } from '#identity/privacy-faq';
import { describeError, timeout } from '#platform/utilities';

import { privacyActionCreators as actions } from '../actions';
import { log } from '../log';

const REMOTE_CONFIG_CLIENT_SIDE_TIMEOUT_MS = 4000;

/** Loads the address, and puts it or the failure into the store. */
export async function loadPrivacyFaqUrl(): Promise<void> {
  dispatch(actions.setFetchingPrivacyEducation());
  try {
    const url = await timeout(fetchPrivacyFaqUrl(), REMOTE_CONFIG_CLIENT_SIDE_TIMEOUT_MS);
    dispatch(actions.setPrivacyEducationContent({ url }));
  } catch (error) {
    log.error(`could not find the privacy education page: ${describeError(error)}`);
    dispatch(actions.setPrivacyEducationError(error));
  }
}
