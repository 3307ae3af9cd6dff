import { ONE_SECOND_MS } from '#platform/utilities';
import { getLabDomain, type RecipeDetailPage } from '#programs/base';
import { recipePages, resetBookmarksFromCards, updateMediaAssets } from '#programs/data';

import { CALLER_ID } from './recipePage';

/** Loads the recipe's page from the catalog. Its pictures come into the slice later. */
export async function loadRecipe(
  contentId: string,
  contentVersion: string | undefined,
): Promise<RecipeDetailPage> {
  const { lifetime } = getLabDomain();
  const askedAtEpochSeconds = Math.floor(Date.now() / ONE_SECOND_MS);
  const content = await recipePages.load(CALLER_ID, contentId, contentVersion);
  // After a change of person, the saved list is another one.
  if (getLabDomain().lifetime === lifetime) {
    const { associationId } = content;
    resetBookmarksFromCards([{ contentId, associationId }], askedAtEpochSeconds);
  }
  void updateMediaAssets([content.contentImage, content.provider?.logoAsset]);
  return content;
}
