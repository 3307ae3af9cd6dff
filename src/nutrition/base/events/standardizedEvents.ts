import type { AnalyticsEvent } from '#platform/analytics';

interface Interaction {
  eventId: string;
  pageId: string;
  /** The kind of thing that was pressed. By default it's a button. */
  objectType?: 'BUTTON' | 'CARD';
  objectName: string;
  /** The id of the recipe or other content. */
  contentId?: string;
  /** The type of a planned meal. */
  objectLocation?: string;
  /** The day of a planned meal, or else the page's section. */
  slotName?: string;
}

/** An event for a press. Unknown attributes are "". */
export function createTapEvent({
  eventId,
  pageId,
  objectType = 'BUTTON',
  objectName,
  contentId = '',
  objectLocation = '',
  slotName = '',
}: Interaction): AnalyticsEvent {
  return {
    name: 'INTERACTION',
    attributes: {
      eventId,
      action: 'TAP',
      pageId,
      objectType,
      objectName,
      contentId,
      objectLocation,
      slotName,
    },
    metrics: {},
  };
}

interface Impression {
  pageId: string;
  objectId: string;
  objectName: string;
  objectType: 'PAGE' | 'CARD' | 'MODAL' | 'TEXT';
}

/** An event for something that was seen. */
export function createImpressionEvent(attributes: Impression): AnalyticsEvent {
  return { name: 'IMPRESSION', attributes: { ...attributes }, metrics: {} };
}
