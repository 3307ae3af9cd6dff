import { groceryListEditItemTapEvent, logNutritionStandardizedEvent } from '#nutrition/base';
import type { ListItem } from '#shopping-list/contract';
import { getString } from '#shopping-list/strings';

import { ItemDetailsBottomSheet } from './ItemDetailsBottomSheet';

const EDIT_ITEM_MODAL_TEST_ID = 'edit-item-modal';

interface EditItemBottomSheetProps {
  /** The edited item. Undefined until the first one is edited. */
  item: ListItem | undefined;
  visible: boolean;
  closeBottomSheet: () => void;
  editItem: (item: ListItem, text: string) => Promise<boolean>;
}

export function EditItemBottomSheet({ item, editItem, ...sheet }: EditItemBottomSheetProps) {
  async function submit(text: string) {
    logNutritionStandardizedEvent(groceryListEditItemTapEvent);
    // An unchanged text isn't sent: it would undo what somebody else has changed meanwhile.
    return !item || text === item.value.trim() || editItem(item, text);
  }

  return (
    <ItemDetailsBottomSheet
      {...sheet}
      testID={EDIT_ITEM_MODAL_TEST_ID}
      title={getString('grocery_list_edit_modal_title')}
      submitButtonText={getString('grocery_list_edit_modal_submit')}
      defaultName={item?.value}
      onSubmit={submit}
    />
  );
}
