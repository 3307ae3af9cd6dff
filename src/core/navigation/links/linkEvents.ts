import { createEventLogger, type AnalyticsEvent } from '#platform/analytics';

import { parseLink } from './parseLink';

type DeepLinkErrorCode = 'gotInvalidDeepLinkError' | 'gotUnexpectedError';

export const logDeepLinkingEvent = createEventLogger();

function campaignOf(redirectorLink: string) {
  const { C, M, R } = parseLink(redirectorLink).query;
  return { campaignId: C?.toString(), messageId: M?.toString(), recipientId: R?.toString() };
}

/** Creates the event for a link. With a reason, it reports a failure. */
export function populateDeepLinkEvent(
  link: string,
  isRedirect: boolean,
  reasonCode?: DeepLinkErrorCode,
): AnalyticsEvent {
  const category = isRedirect ? 'deep_link_wavik_open' : 'deep_link_open';
  return {
    name: 'NOTIFICATION',
    attributes: {
      notificationType: isRedirect ? 'EMAIL' : 'PRESSED',
      notificationCategory: `${category}_${reasonCode ? 'error' : 'success'}`,
      action: 'PRESSED',
      ...(isRedirect ? campaignOf(link) : { campaignId: link }),
      reasonCode,
    },
    metrics: {},
  };
}
