import type { FilterButtonItem, FilterButtons, FilterNodeItem } from '#programs/base';
import { SELECT_ALL_FILTER_BUTTON_ID } from '#programs/data';

export type OnFilterPress = (category: string, id: string, selected: boolean) => void;

/** Where a filter is, for analytics. Each part of the tree passes it on. */
export interface FilterPlace {
  pageId?: string;
  domainName?: string;
}

const selectsAll = ({ id }: { id: string }) => id === SELECT_ALL_FILTER_BUTTON_ID;

export const getSelectedButtons = (buttons: readonly FilterButtonItem[]) =>
  buttons.filter((button) => button.selected && !selectsAll(button));

/** Gives the buttons after a press. The one for all is selected exactly when all others are. */
export function selectButton(
  buttons: readonly FilterButtonItem[],
  id: string,
  selected: boolean,
): FilterButtonItem[] {
  const changed = buttons.map((button) =>
    button.id === id || selectsAll({ id }) ? { ...button, selected } : button,
  );
  const areAllSelected = changed.every((button) => button.selected || selectsAll(button));
  return changed.map((button) =>
    selectsAll(button) ? { ...button, selected: areAllSelected } : button,
  );
}

/** Gives the tree with changed lists. */
export function changeLists(
  nodes: readonly FilterNodeItem[],
  change: (list: FilterButtons) => FilterButtons,
): FilterNodeItem[] {
  return nodes.map(({ accordions, buttonList, ...node }) => ({
    ...node,
    accordions: accordions?.map((one) => ({ ...one, buttonList: change(one.buttonList) })),
    buttonList: buttonList && change(buttonList),
  }));
}
