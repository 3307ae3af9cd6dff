// Reads the traits of records. Decoding doesn't check a record's plain values, so those of the
// wrong type count as missing here.

import * as v from 'valibot';

import { type AnalyticsMetadata, SlotLayoutLevel } from '#home/contract';
import { ifReadable } from '#platform/utilities';
import type { ZPXVersionedObject } from '#presentation/schema';

import type { WidgetEntry } from './SlotWidgetResult';

const text = ifReadable(v.string());
const number = ifReadable(v.number());

/** The type in upper case, as events need it: "Card" becomes "CARD". */
const ObjectType = v.pipe(
  v.object({ stringValue: v.string() }),
  v.transform((member) => member.stringValue.toUpperCase()),
);

/** The number of a level or priority, which is its member's int value. */
const IntValue = v.pipe(
  v.object({ intValue: v.number() }),
  v.transform((member) => member.intValue),
);

const Identifiable = v.object({
  identifiableTrait: v.object({ widgetId: v.pipe(v.string(), v.nonEmpty()) }),
});

const WithAnalytics = v.object({
  analyticsDataTrait: v.object({
    domainName: text,
    objectName: text,
    objectValue: text,
    objectType: ifReadable(ObjectType),
    eventAction: text,
    horizontalContainerName: text,
    horizontalPosition: number,
    totalHorizontalPositions: number,
    verticalContainerName: text,
    verticalPosition: number,
    totalVerticalPositions: number,
    mediaAssetId: text,
    contentId: text,
    contentVersionId: text,
    contentType: text,
    merchandiseStatus: text,
    isTopLevelImpressionDisabled: ifReadable(v.boolean()),
  }),
});

const WithLayout = v.object({
  slotLayoutMetadataTrait: v.object({
    level: ifReadable(v.pipe(IntValue, v.enum(SlotLayoutLevel))),
    priority: ifReadable(v.union([v.number(), IntValue])),
  }),
});

/**
 * Removes undefined fields. Callers merge this metadata into their own, where such a field would
 * remove a value.
 */
function withoutAbsent<Fields extends object>(fields: Fields): Fields {
  const present = { ...fields };
  for (const key in present) if (present[key] === undefined) delete present[key];
  return present;
}

/** An object with a record's fields: the record, one of its traits, or props. */
type WidgetPayload = object;

export function getWidgetIdFromPayload(record: WidgetPayload): string | undefined {
  const read = v.safeParse(Identifiable, record);
  return read.success ? read.output.identifiableTrait.widgetId : undefined;
}

export function getAnalyticsMetadataFromPayload(
  record: WidgetPayload,
): AnalyticsMetadata | undefined {
  const read = v.safeParse(WithAnalytics, record);
  if (!read.success) return undefined;
  const widgetId = getWidgetIdFromPayload(record);
  return withoutAbsent({ ...read.output.analyticsDataTrait, widgetId });
}

export function toWidgetEntry(record: ZPXVersionedObject, pageId: string): WidgetEntry {
  const widgetId = getWidgetIdFromPayload(record);
  const analytics = getAnalyticsMetadataFromPayload(record);
  const layout = v.safeParse(WithLayout, record);

  return {
    data: record,
    identifiableMetadata: widgetId === undefined ? undefined : { widgetId },
    analyticsMetadata: analytics && { ...analytics, pageId, widgetVersionId: `${record.version}` },
    slotLayoutMetadata: layout.success
      ? withoutAbsent(layout.output.slotLayoutMetadataTrait)
      : undefined,
  };
}
