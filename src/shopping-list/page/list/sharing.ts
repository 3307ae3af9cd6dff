import type { CategorizedListItems } from '#shopping-list';
import { getString } from '#shopping-list/strings';

const EMPTY_LIST_STRING = '';

const findMissing = (list: CategorizedListItems | undefined) =>
  Array.from(list?.categorizedItems.values() ?? [])
    .flat()
    .filter(({ completed }) => !completed);

export const isShareEnabled = (list: CategorizedListItems | undefined) =>
  findMissing(list).length > 0;

/** The items that aren't checked off yet, one on each line under a title. */
export function formatListForSharing(list: CategorizedListItems | undefined): string {
  const items = findMissing(list).map(({ value }) => value);
  if (items.length === 0) return EMPTY_LIST_STRING;
  return `${getString('share_grocery_list_list_title')}:\n\n${items.join('\n')}`;
}
