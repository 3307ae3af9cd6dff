import { navigate } from '#core/navigation';
import { fetchPrivacyFaqUrl } from '#identity/privacy-faq';
import { createLogger, describeError, ONE_SECOND_MS, timeout } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { vbmDomainLogEvent } from '../../features';
import { vbmL10n } from '../../strings';

const log = createLogger('TonePrivacy');

const PRIVACY_FAQ_TITLE = vbmL10n.getString('privacy_faq_title');
const PRIVACY_FAQ_METRIC_NAME = 'privacyFaq';

/** How long a link waits for its address after a press. */
const PRESS_LIMIT_MS = 5 * ONE_SECOND_MS;

/** Opens the address. Without one, this only logs the press. */
export function navigateToLearnAboutPrivacyWithUrl(uri: string | undefined, event: string): void {
  void vbmDomainLogEvent({ name: event, attributes: {}, metrics: {} });
  if (!uri) return;
  navigate('VerrinCorvaneWebView', {
    title: PRIVACY_FAQ_TITLE,
    uri,
    metricName: PRIVACY_FAQ_METRIC_NAME,
  });
}

/** Opens the privacy questions, for links that can't load the address before they are pressed. */
export async function openPrivacyQuestions(event: string): Promise<void> {
  const uri = await timeout(fetchPrivacyFaqUrl(), PRESS_LIMIT_MS).catch((error: unknown) => {
    log.warn(`The address of the privacy questions is unknown: ${describeError(error)}`);
    return undefined;
  });
  navigateToLearnAboutPrivacyWithUrl(uri, event);
  if (uri) return;
  toastApi.showToast({
    toastID: 'vbm-privacy-questions',
    toastCategory: 'vbm',
    toastType: 'error',
    text: vbmL10n.getString('tone_something_went_wrong'),
  });
}
