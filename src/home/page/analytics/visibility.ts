import {
  recordCardVisibilityChangeAnalytics,
  recordCarouselCardOnFocusAnalytics,
  type CardMetadataMap,
  type UpdateState,
  type VisibilityChange,
} from '#home/cards';
import { useLastingHandler } from '#ui/base';

import type { ListItem } from '../lists/ListItem';

/** When an entry of a list counts as seen. */
export const DEFAULT_IMPRESSION_CONFIG = {
  itemVisiblePercentThreshold: 51,
  minimumViewTime: 500,
  waitForInteraction: false,
};

type ViewabilityHandler = (notice: { changed: readonly VisibilityChange[] }) => void;

export function useFeedCardVisibilityAnalyticsRecorder(
  updateState: UpdateState,
  cards: CardMetadataMap,
): ViewabilityHandler {
  return useLastingHandler(({ changed }) =>
    recordCardVisibilityChangeAnalytics(changed, updateState, cards),
  );
}

/** Records rows that come into view. The hub doesn't report what leaves the screen. */
function recordHubCardVisibilityChangeAnalytics(
  changes: readonly VisibilityChange[],
  items: readonly ListItem[],
): void {
  for (const { key, index, isViewable } of changes) {
    const item = isViewable && items.find((one) => one.key === key);
    if (item) recordCarouselCardOnFocusAnalytics(item, index ?? -1);
  }
}

export function useHubIngressListVisibilityAnalyticsRecorder(
  items: readonly ListItem[],
): ViewabilityHandler {
  return useLastingHandler(({ changed }) => recordHubCardVisibilityChangeAnalytics(changed, items));
}
