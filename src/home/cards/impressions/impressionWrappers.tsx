/*
 * Wraps cards and widgets in an `InView` that logs when they come into view and leave it. A card
 * brings its metadata, while a widget's is looked up by its key first.
 */
import type { PropsWithChildren, ReactElement, ReactNode } from 'react';

import type { AnalyticsMetadata } from '#home/contract';
import { InView } from '#ui/layout';

import { useAnalyticsMetadataForKey } from '../analytics/FeedMetadataContext';
import { getInViewCallbackWithAnalytics } from './engagementEvents';

interface CardWrapperProps {
  analyticsMetadata: AnalyticsMetadata;
}

interface WidgetWrapperProps {
  itemKey?: string;
  /** Metadata for a widget that the feed doesn't know by its key. */
  analyticsMetadata?: AnalyticsMetadata;
}

export function ImpressionAnalyticsCardWrapper(props: PropsWithChildren<CardWrapperProps>) {
  const { analyticsMetadata, children } = props;
  return <InView onChange={getInViewCallbackWithAnalytics(analyticsMetadata)}>{children}</InView>;
}

function ImpressionAnalyticsWidgetWrapper(props: PropsWithChildren<WidgetWrapperProps>) {
  // What the feed holds for the key wins over the metadata that was passed in.
  const metadata = useAnalyticsMetadataForKey(props.itemKey) ?? props.analyticsMetadata;
  // Without metadata there is nothing to log, so the widget is drawn bare.
  if (!metadata) return props.children;

  return (
    <ImpressionAnalyticsCardWrapper analyticsMetadata={metadata}>
      {props.children}
    </ImpressionAnalyticsCardWrapper>
  );
}

/**
 * Returns an element instead of calling the hook itself, so the lookup runs where the widget is
 * drawn, under the feed's context.
 */
export function getImpressionWrapper({
  widget,
  ...props
}: WidgetWrapperProps & { widget: ReactNode }): ReactElement {
  return <ImpressionAnalyticsWidgetWrapper {...props}>{widget}</ImpressionAnalyticsWidgetWrapper>;
}

/** Whether a widget with this metadata wants an impression for itself as a whole. */
export function hasTopLevelImpression(metadata: AnalyticsMetadata | undefined): boolean {
  // A flag that isn't set counts as wanting the impression, but missing metadata doesn't.
  return metadata !== undefined && !metadata.isTopLevelImpressionDisabled;
}
