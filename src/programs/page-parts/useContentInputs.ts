import { usePageParams } from '#core/navigation';
import { getBadgingContext, useLabDomain } from '#programs/base';

/** Redraws the page of a recipe or a workout when its content changes, or when it has been done. */
export function useContentInputs(): void {
  const { contentId } = usePageParams<'MyLabsRecipeDetailPage'>();
  useLabDomain((lab) => getBadgingContext(lab).get(contentId));
}
