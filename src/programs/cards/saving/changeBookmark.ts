import type { ContentType } from '#platform/catalog';
import { describeError } from '#platform/utilities';
import { getLabDomain, handleRiDezError } from '#programs/base';
import { noteBookmark, saveCard, takeOffCard } from '#programs/data';

const CALLER_ID = 'savedList';

export interface SavableContent {
  contentId: string;
  contentVersionId: string;
  contentType: ContentType;
}

/** Saves a content, or removes it from the saved list. If that fails, the person is told. */
export async function changeBookmark({
  contentId,
  contentVersionId: contentVersion,
  contentType,
}: SavableContent): Promise<void> {
  const { bookmarks, lifetime } = getLabDomain();
  // By the time of the answer, another person may be using the list.
  const isCurrent = () => getLabDomain().lifetime === lifetime;
  const held = bookmarks[contentId]?.associationId;

  const save = () =>
    saveCard(CALLER_ID, { contentId, contentVersion, contentType, associationType: 'BOOKMARK' });
  const takeOff = async (associationId: string) => {
    await takeOffCard(CALLER_ID, associationId);
    return { associationId: '' };
  };

  try {
    const { associationId } = await (held ? takeOff(held) : save());
    if (isCurrent()) noteBookmark(contentId, associationId);
  } catch (error) {
    if (!isCurrent()) return;
    await handleRiDezError({
      internalErrorMessage: `${held ? 'Taking off' : 'Saving'} ${contentId}: ${describeError(error)}`,
      displayTextKey: held ? 'ridez_remove_bookmark_error_toast' : 'ridez_add_bookmark_error_toast',
      showNoInternetToast: true,
    });
  }
}
