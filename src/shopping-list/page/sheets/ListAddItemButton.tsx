import type { StyleProp, ViewStyle } from 'react-native';

import { groceryListShowAddModalTapEvent, logNutritionStandardizedEvent } from '#nutrition/base';
import { useVisibilityState } from '#nutrition/parts';
import { PlusSign } from '#nutrition/pictures';
import { getString } from '#shopping-list/strings';
import { RivuzeLinkButton } from '#ui/second-generation';
import { announce } from '#ui/text';

import { ItemDetailsBottomSheet } from './ItemDetailsBottomSheet';

const ADD_ITEM_BUTTON_TEST_ID = 'add-item-button';
const ADD_ITEM_MODAL_TEST_ID = 'add-item-modal';

interface ListAddItemButtonProps {
  addItemToList: (text: string) => Promise<boolean>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function ListAddItemButton({ addItemToList, containerStyle }: ListAddItemButtonProps) {
  const { isVisible, show, hide } = useVisibilityState(false);

  function open() {
    logNutritionStandardizedEvent(groceryListShowAddModalTapEvent);
    show();
  }

  async function add(text: string): Promise<boolean> {
    const isAdded = await addItemToList(text);
    if (isAdded) announce({ text: getString('grocery_list_added', { item: text }) });
    return isAdded;
  }

  return (
    <>
      <RivuzeLinkButton
        testID={ADD_ITEM_BUTTON_TEST_ID}
        type="primary"
        icon={PlusSign}
        text={getString('grocery_list_add_item_cta')}
        onPress={open}
        containerStyle={containerStyle}
      />
      <ItemDetailsBottomSheet
        testID={ADD_ITEM_MODAL_TEST_ID}
        title={getString('grocery_list_add_modal_title')}
        submitButtonText={getString('grocery_list_add_modal_submit')}
        visible={isVisible}
        closeBottomSheet={hide}
        onSubmit={add}
      />
    </>
  );
}
