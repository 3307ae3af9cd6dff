/*
 * Chooses between two messages by the error's class: a missing default list gets its own picture
 * and text, any other error the general full-page message. Both offer a retry through the same
 * callback.
 */
import { NutritionGroceryListEmpty160 } from '#nutrition/pictures';
import { MissingDefaultListError } from '#shopping-list';
import { getString } from '#shopping-list/strings';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { commonStrings } from '#ui/strings';

interface GroceryListErrorProps {
  /**
   * Only its class matters here; its message isn't displayed.
   */
  error: Error;
  onTryAgain: () => void;
}

/** Shown in place of a list that was never read. */
export const GroceryListError = ({ error, onTryAgain }: GroceryListErrorProps) =>
  error instanceof MissingDefaultListError ? (
    <PageMessage
      role="alert"
      picture={NutritionGroceryListEmpty160}
      title={getString('grocery_list_no_default_title')}
      text={getString('grocery_list_no_default_text')}
      action={{ title: commonStrings.getString('try_again'), onPress: onTryAgain }}
    />
  ) : (
    <RivuzeFullPageErrorMessage
      title={getString('grocery_list_load_failed_title')}
      onPressTryAgain={onTryAgain}
    />
  );
