import { getLayoutField, type CardLayout } from './CardMetadata';

const SMALL_FIRST = 1;
const LARGE_FIRST = -1;

/**
 * Random numbers, drawn once for each key in a run, or equal cards would change places at every
 * sort.
 */
const lots = new Map<string, number>();

function lotOf({ loadedCard, registeredCard }: CardLayout): number {
  const { key } = loadedCard ?? registeredCard;
  const lot = lots.get(key) ?? Math.random();
  lots.set(key, lot);
  return lot;
}

/**
 * Compares two values in either direction. A missing value comes last, and so does an invalid date,
 * whose time is NaN.
 */
function compare(direction: number, first = NaN, second = NaN): number {
  const difference = direction * (first - second);
  return difference || Number(Number.isNaN(first)) - Number(Number.isNaN(second));
}

const priorityOf = (card: CardLayout) => getLayoutField(card, 'priority');
const timeOf = (card: CardLayout) => getLayoutField(card, 'date')?.valueOf();

/** Sorts critical cards first. */
export function LevelSorter(first: CardLayout, second: CardLayout): number {
  return compare(LARGE_FIRST, getLayoutField(first, 'level'), getLayoutField(second, 'level'));
}

/**
 * Sorts critical cards first, then small priorities, then new dates. Equal cards are in random
 * order.
 */
export function LevelPriorityDateSorter(first: CardLayout, second: CardLayout): number {
  return (
    LevelSorter(first, second) ||
    compare(SMALL_FIRST, priorityOf(first), priorityOf(second)) ||
    compare(LARGE_FIRST, timeOf(first), timeOf(second)) ||
    lotOf(first) - lotOf(second)
  );
}
