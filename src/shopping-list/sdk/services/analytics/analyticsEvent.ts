/** The fields of an analytics event, by their names on the wire. */
const Fields = {
  directedUserId: 'directedUserId',
  eventName: 'eventName',
  eventVersion: 'eventVersion',
  eventStartTime: 'eventStartTime',
  delay: 'delay',
  isOnline: 'isOnline',
  ingressUri: 'ingressUri',
  clickEventType: 'clickEventType',
  failureEventReason: 'failureEventReason',
  listId: 'listId',
  listName: 'listName',
  listType: 'listType',
  listViewType: 'listViewType',
  isDefaultList: 'isDefaultList',
  sessionId: 'sessionId',
  batchId: 'batchId',
  isSquashed: 'isSquashed',
  isOutboundChange: 'isOutboundChange',
  shareListMethod: 'shareListMethod',
  isHousehold: 'isHousehold',
  numListItems: 'numListItems',
  numLists: 'numLists',
  item: 'item',
  items: 'items',
  rawData: 'rawData',
  uuid: 'metricUUID',
} as const;

type WireName = (typeof Fields)[keyof typeof Fields];

export const requiredFieldsGlobal = [
  Fields.directedUserId,
  Fields.eventName,
  Fields.eventVersion,
  Fields.eventStartTime,
  Fields.delay,
  Fields.isOnline,
  Fields.listId,
  Fields.listName,
  Fields.listType,
  Fields.uuid,
] as const;

export type AnalyticsEvent = Partial<Record<WireName, unknown>> &
  Record<(typeof requiredFieldsGlobal)[number], unknown>;

/**
 * The event as an outside service may have it: ids, counts and times, but no text that anybody
 * wrote.
 */
export const withoutTexts = (event: AnalyticsEvent): AnalyticsEvent => ({
  ...event,
  listName: '',
  item: undefined,
  items: undefined,
  rawData: undefined,
});
