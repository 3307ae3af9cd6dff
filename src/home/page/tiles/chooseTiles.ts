import type { ListItem } from '../lists/ListItem';

export const MAX_PINNED_TILES = 4;

export interface Tile {
  /** What a choice is stored by. */
  id: string;
  item: ListItem;
}

/** A loaded key may change from day to day, so only a registration's further tiles go by theirs. */
export function toTiles(items: readonly ListItem[]): Tile[] {
  return items.map((item) => {
    const isFirst = items.find((other) => other.registeredKey === item.registeredKey) === item;
    return { id: isFirst ? item.registeredKey : item.key, item };
  });
}

/**
 * The chosen tiles, in the domains' order. The first four stand in for a person who hasn't chosen,
 * or whose tiles are all gone: not while those may still come.
 */
export function chooseTiles(tiles: Tile[], chosenIds: readonly string[], areMoreToCome: boolean) {
  const chosen = tiles.filter(({ id }) => chosenIds.includes(id));
  const followsChoice = chosen.length > 0 || (chosenIds.length > 0 && areMoreToCome);
  return (followsChoice ? chosen : tiles).slice(0, MAX_PINNED_TILES);
}
