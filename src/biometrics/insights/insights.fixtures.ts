import { simulatedPhone } from '#simulator/phone';

/** A widget as the service sends it. */
export function messageWidget(title: string, fields: object = {}) {
  return {
    template: {
      type: 'MESSAGE_TITLE_TEMPLATE_V4',
      messageTitleTemplateV4: { title, category: { name: 'Sleep' }, ...fields },
    },
    engagementAnalyticsMetadata: { insightId: title },
  };
}

export const attributesOf = (event: string) =>
  simulatedPhone.analytics.events(event).map(({ attributes }) => attributes);
