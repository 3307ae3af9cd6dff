import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { range } from '#platform/utilities';
import { useIsSmallWindowWidth } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import type { ListItem } from '../lists/ListItem';
import { ListItemCard } from '../lists/ListItemCard';
import { chooseTiles, MAX_PINNED_TILES, toTiles } from './chooseTiles';
import { CONFIG_BUTTON_HEIGHT, PinnedMetricCardConfigButton } from './PinnedMetricCardConfigButton';
import { usePinnedMetrics } from './pinnedMetrics';
import { PinnedMetricsSheet } from './PinnedMetricsSheet';
import { TileGrid } from './TileGrid';
import { TileSkeleton } from './TileSkeleton';

interface HomePagePinnedMetricCardListProps {
  data: readonly ListItem[];
  /** Whether more tiles may come, as some domains haven't answered yet. */
  areMoreToCome: boolean;
}

/** Keeps the tiles' place, so that the feed doesn't jump when they come. */
function LoadingTiles({ count, columns }: { count: number; columns: number }) {
  const places = range(0, count).map((place) => ({ id: String(place) }));
  return (
    <View testID="pinned-metrics-loading" style={[styles.list, styles.withoutButton]}>
      <TileGrid tiles={places} columns={columns} drawTile={() => <TileSkeleton />} />
    </View>
  );
}

/** The person's four tiles, and a button to choose others. Without a tile, this takes no room. */
export function HomePagePinnedMetricCardList(props: HomePagePinnedMetricCardListProps) {
  const chosenIds = usePinnedMetrics();
  const columns = useIsSmallWindowWidth() ? 2 : MAX_PINNED_TILES;
  const [sheet, setSheet] = useState({ visible: false, opening: 0 });

  const tiles = toTiles(props.data);
  const pinned = chosenIds ? chooseTiles(tiles, chosenIds, props.areMoreToCome) : [];
  if (pinned.length === 0) {
    const count = chosenIds?.length || MAX_PINNED_TILES;
    return props.areMoreToCome ? <LoadingTiles count={count} columns={columns} /> : null;
  }

  return (
    <View testID="pinned-metrics" style={styles.list}>
      <PinnedMetricCardConfigButton
        containerStyle={styles.button}
        onPress={() => setSheet({ visible: true, opening: sheet.opening + 1 })}
      />
      <TileGrid
        tiles={pinned}
        columns={columns}
        drawTile={({ item }, position) => (
          <ListItemCard
            item={{ ...item, skeleton: item.skeleton ?? TileSkeleton }}
            position={position}
          />
        )}
      />
      <PinnedMetricsSheet
        key={sheet.opening}
        visible={sheet.visible}
        tiles={tiles}
        pinnedIds={pinned.map(({ id }) => id)}
        onClose={() => setSheet((shown) => ({ ...shown, visible: false }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  button: { alignSelf: 'flex-end' },
  withoutButton: { paddingTop: CONFIG_BUTTON_HEIGHT },
});
