/** What analytics events say about a card or a widget. */
export interface AnalyticsMetadata {
  pageId?: string;
  domainName?: string;
  objectName?: string;
  /** "CARD" for feed cards. */
  objectType?: string;
  objectValue?: string;
  /** "TAP" for feed cards. */
  eventAction?: string;
  isPressable?: boolean;

  contentId?: string;
  contentVersionId?: string;
  contentType?: string;
  mediaAssetId?: string;
  /** "1" or "0". */
  merchandiseStatus?: string;
  widgetId?: string;
  widgetVersionId?: string;

  horizontalContainerName?: string;
  /** The position, counted from 1. */
  horizontalPosition?: number;
  totalHorizontalPositions?: number;
  verticalContainerName?: string;
  /** The position, counted from 1. */
  verticalPosition?: number;
  totalVerticalPositions?: number;

  /** No impression is logged for the widget as a whole. */
  isTopLevelImpressionDisabled?: boolean;
}
