/*
 * Turns a card's metadata into the two events that the feed logs: IMPRESSION for coming into view
 * or leaving it, and INTERACTION for a press. Both go through `log`, which joins the shared fields
 * with the event's own ones and makes them text.
 */
import type { AnalyticsMetadata } from '#home/contract';
import { homePageLogEvent } from '#home/feed';

const SHARED_FIELDS = [
  'pageId',
  'domainName',
  'objectName',
  'objectType',
  'objectValue',
  'contentId',
  'contentVersionId',
  'contentType',
  'mediaAssetId',
  'horizontalContainerName',
  'verticalContainerName',
  'merchandiseStatus',
  'widgetId',
  'widgetVersionId',
  'horizontalPosition',
  'totalHorizontalPositions',
  'verticalPosition',
  'totalVerticalPositions',
] as const satisfies (keyof AnalyticsMetadata)[];

type Value = string | number | boolean | undefined;

/**
 * Booleans become "1" or "0", so `isVisible: false` is logged as "0". An undefined value stays
 * undefined instead of becoming the word.
 */
function toAttribute(value: Value): string | undefined {
  return typeof value === 'boolean' ? String(Number(value)) : value?.toString();
}

function log(name: string, metadata: AnalyticsMetadata, own: Record<string, Value>): void {
  const values = [
    ...SHARED_FIELDS.map((field) => [field, metadata[field]] as const),
    ...Object.entries(own),
  ];
  // The event's own fields come last, so they would win over a shared field of the same name.
  const attributes = Object.fromEntries(values.map(([key, value]) => [key, toAttribute(value)]));
  void homePageLogEvent({ name, attributes });
}

/** A callback for `InView`, which logs coming into view and leaving it. */
export function getInViewCallbackWithAnalytics(metadata: AnalyticsMetadata) {
  return (isVisible: boolean): void =>
    log('IMPRESSION', metadata, { isPressable: metadata.isPressable, isVisible });
}

export function logInteractionEvent(metadata: AnalyticsMetadata): void {
  log('INTERACTION', metadata, { eventAction: metadata.eventAction });
}
