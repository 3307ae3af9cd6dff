import { useEffect, useRef, useState } from 'react';

import { navigate } from '#core/navigation';
import { IconShoppingCartBrand650 } from '#nutrition/pictures';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { describeError, Log, ONE_SECOND_MS, sleep } from '#platform/utilities';
import { getString, type RecipeDetailPage } from '#programs/base';
import { ClientNetworkError, defaultShoppingList, readListAhead } from '#shopping-list';
import { IcoDoneWhite } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { getRecipeString } from '../strings';
import { logButtonTap } from './logButtonTap';

const showSuccess = () =>
  toastApi.showToast({
    toastID: 'grocery_list_toast',
    toastType: 'success',
    toastCategory: 'sleep',
    icon: IcoDoneWhite,
    text: getString('ridez_recipe_detail_page_grocery_list_modal_confirm'),
    touchableConfiguration: {
      touchableText: getString('ridez_recipe_detail_page_grocery_list_modal_navigate'),
      onPress: () => navigate('GroceryListPage'),
    },
  });

/** Puts all ingredients on the shopping list. It stays busy until its toast was seen. */
export function AddToGroceryListButton({
  ingredientList,
}: Pick<RecipeDetailPage, 'ingredientList'>) {
  const [isAdding, setIsAdding] = useState(false);
  // Two presses may come before the button is drawn as busy.
  const isUnderWay = useRef(false);
  const title = getString('ridez_recipe_detail_page_add_to_grocery_list_button');

  useEffect(readListAhead, []);

  async function add() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsAdding(true);
    logButtonTap('recipe_detail_page_add_to_grocery_list', title);
    try {
      await defaultShoppingList.addCatalogRecipeToList(ingredientList);
      showSuccess();
    } catch (error) {
      Log.error(CLOUD_LAB_TAG, `The ingredients weren't added: ${describeError(error)}`);
      toastApi.showToast({
        toastID: 'grocery_list_failed',
        toastType: 'error',
        toastCategory: 'nutrition',
        text:
          error instanceof ClientNetworkError
            ? commonStrings.getString('failure_offline')
            : getRecipeString('add_to_grocery_list_failed'),
        error,
      });
    }
    await sleep(ONE_SECOND_MS);
    isUnderWay.current = false;
    setIsAdding(false);
  }

  return (
    <RivuzeDefaultButton
      title={title}
      icon={<IconShoppingCartBrand650 width={rivuzeSpacing.base} height={rivuzeSpacing.base} />}
      isLoading={isAdding}
      onPress={() => void add()}
    />
  );
}
