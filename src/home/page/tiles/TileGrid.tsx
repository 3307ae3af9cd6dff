import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

interface TileGridProps<Tile> {
  tiles: readonly Tile[];
  columns: number;
  drawTile: (tile: Tile, position: number) => ReactNode;
}

/** A grid of tiles. All have the same width, and those in a row the same height. */
export function TileGrid<Tile extends { id: string }>(props: TileGridProps<Tile>) {
  const { tiles, columns, drawTile } = props;

  return (
    <View style={styles.grid}>
      {tiles.map((tile, position) => (
        <View key={tile.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
          {drawTile(tile, position)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -rivuzeSpacing.tiny },
  cell: { padding: rivuzeSpacing.tiny },
});
