import { NutritionGroceryListEmpty160 } from '#nutrition/pictures';
import { ClientNetworkError, MissingDefaultListError } from '#shopping-list';
import { getString } from '#shopping-list/strings';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { ErrorMessage } from '#ui/pages';

interface GroceryListErrorProps {
  error: Error;
  onTryAgain: () => void;
}

/** In place of a list that was never read. */
export function GroceryListError({ error, onTryAgain }: GroceryListErrorProps) {
  if (error instanceof MissingDefaultListError) {
    return (
      <ErrorMessage
        picture={NutritionGroceryListEmpty160}
        title={getString('grocery_list_no_default_title')}
        message={getString('grocery_list_no_default_text')}
        onTryAgain={onTryAgain}
      />
    );
  }
  const isOffline = error instanceof ClientNetworkError;
  return (
    <ErrorMessage
      picture={isOffline ? NetworkOfflinePicture : ErrorPicture}
      title={getString('grocery_list_load_failed_title')}
      message={getString(isOffline ? 'grocery_list_offline' : 'grocery_list_load_failed_text')}
      onTryAgain={onTryAgain}
    />
  );
}
