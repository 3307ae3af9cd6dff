import { usePageParams } from '#core/navigation';
import { getBadgingContext, useLabDomain } from '#programs/base';

/** What draws the page of a recipe or a workout anew: another content, or that it has been done. */
export function useContentInputs(): void {
  const { contentId } = usePageParams<'MyLabsRecipeDetailPage'>();
  useLabDomain((lab) => getBadgingContext(lab).get(contentId));
}
