import type { AnalyticsEvent } from '#platform/analytics';

interface Interaction {
  eventId: string;
  pageId: string;
  /** A button, unless told otherwise. */
  objectType?: 'BUTTON' | 'CARD';
  objectName: string;
  /** Of the recipe or other content concerned. */
  contentId?: string;
  /** For a planned meal its type. */
  objectLocation?: string;
  /** For a planned meal its day, else the page's section. */
  slotName?: string;
}

/** That something was pressed. What isn't known is told as "". */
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

/** That something was seen. */
export function createImpressionEvent(attributes: Impression): AnalyticsEvent {
  return { name: 'IMPRESSION', attributes: { ...attributes }, metrics: {} };
}
