import type { ListItem } from '../lists/ListItem';

export const MAX_PINNED_TILES = 4;

export interface Tile {
  /** The id by which a choice is stored. */
  id: string;
  item: ListItem;
}

/**
 * Gives the tiles and their ids. A loaded key may change from day to day, so only a registration's
 * further tiles use theirs.
 */
export function toTiles(items: readonly ListItem[]): Tile[] {
  return items.map((item) => {
    const isFirst = items.find((other) => other.registeredKey === item.registeredKey) === item;
    return { id: isFirst ? item.registeredKey : item.key, item };
  });
}

/**
 * Gives the chosen tiles, in the domains' order. The first four replace them if the person hasn't
 * chosen, or if all chosen tiles are gone and no more are to come.
 */
export function chooseTiles(tiles: Tile[], chosenIds: readonly string[], areMoreToCome: boolean) {
  const chosen = tiles.filter(({ id }) => chosenIds.includes(id));
  const followsChoice = chosen.length > 0 || (chosenIds.length > 0 && areMoreToCome);
  return (followsChoice ? chosen : tiles).slice(0, MAX_PINNED_TILES);
}
