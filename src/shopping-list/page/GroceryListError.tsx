import { NutritionGroceryListEmpty160 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { ClientNetworkError, MissingDefaultListError } from '#shopping-list';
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
      message={getString(isOffline ? 'grocery_list_offline' : 'nutrition_load_failed')}
      onTryAgain={onTryAgain}
    />
  );
}
