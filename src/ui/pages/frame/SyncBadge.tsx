/*
 * Draws a round spinner over the header's lower edge and slides it away with the header as the
 * page scrolls. It reads the sync state itself, so a change needn't pass through the page.
 */
import { Animated, StyleSheet } from 'react-native';

import { useIsSyncing } from '#connectivity/sync-state';
import { useSlideAway } from '#ui/headers';
import { SyncSpinnerView } from '#ui/loading';
import { rivuzeColorsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

const SIZE = rivuzeSpacing.large;

interface SyncBadgeProps {
  headerHeight: number;
  scrollOffset?: Animated.Value;
}

/**
 * A spinner below the header while the band syncs. It moves no content, and doesn't redraw the
 * page.
 */
export function SyncBadge({ headerHeight, scrollOffset }: SyncBadgeProps) {
  const isSyncing = useIsSyncing();
  const top = headerHeight - rivuzeSpacing.small;
  // The sum equals `headerHeight + SIZE`, which is `small` more than the badge's lower edge, so
  // the full slide takes it past the top.
  const slide = useSlideAway(scrollOffset, top + SIZE + rivuzeSpacing.small);

  // This return has to stay below the hooks, which must run in every draw.
  if (!isSyncing) return null;
  return (
    <Animated.View style={[styles.badge, { top }, slide]}>
      <SyncSpinnerView size={rivuzeSpacing.medium} />
    </Animated.View>
  );
}

/**
 * Touches pass through the badge to what lies beneath it.
 */
const styles = StyleSheet.create({
  badge: {
    ...rivuzeShadowsV2.shadow100,
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
    pointerEvents: 'none',
  },
});
