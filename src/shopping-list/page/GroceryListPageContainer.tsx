/*
 * Puts the whole list page together: header, add button, rows by section, the edit sheet and the
 * confirmation for deleting everything. `useGroceryList` supplies the list and the functions that
 * change it; these are bundled with the editor's opener and the swipe handler and go down to the
 * rows through `useSections`. The scrolling list gets one flat array of keyed entries, which
 * `getEntries` picks by state. Both sheets sit beside the scrolling list, not in it, so replacing
 * its entries doesn't unmount them.
 */
import { useMemo, useState } from 'react';
import { Share, StyleSheet, View } from 'react-native';

import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { useVisibilityState } from '#nutrition/parts';
import { describeError, Log } from '#platform/utilities';
import type { CategorizedListItems } from '#shopping-list';
import { COMPLETED } from '#shopping-list/sdk';
import { getString } from '#shopping-list/strings';
import { useTouchPause } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeScrollingPageList, type ScrollingPageListItem } from '#ui/pages';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { GroceryListEmptyView } from './GroceryListEmptyView';
import { GroceryListError } from './GroceryListError';
import { ActionHeader } from './header/ActionHeader';
import { GroceryListHeader } from './header/GroceryListHeader';
import { formatListForSharing } from './list/sharing';
import { useGroceryList } from './list/useGroceryList';
import { getSectionEntries, getSections } from './rows/getSectionEntries';
import type { ListItemHandlers } from './rows/SwipeableListItem';
import { useSwipeableState } from './rows/useSwipeableState';
import { SayraListMessaging } from './SayraListMessaging';
import { EditItemBottomSheet } from './sheets/EditItemBottomSheet';
import { ListAddItemButton } from './sheets/ListAddItemButton';
import { useItemEditor } from './sheets/useItemEditor';

const GROCERY_LIST_PAGE_TEST_ID = 'grocery-list-page';
const GROCERY_LIST_PAGE_DELETE_ALL_MODAL_TEST_ID = 'grocery-list-page-delete-all';

const Loading = () => (
  <View style={styles.loading}>
    <RivuzeActivityIndicator />
  </View>
);

/**
 * These entries are made once, outside the component. Their `component` must keep its identity
 * between renders: a function created during a render would be a new type to React, which would
 * then remount the view.
 */
const LOADING = [{ key: 'loading', component: Loading }];
const EMPTY = { key: 'empty', component: GroceryListEmptyView };
const MESSAGE = { key: 'sayra', component: SayraListMessaging };

/**
 * Resolves even if sharing is rejected: the button's handler discards the promise, so the failure
 * has to be caught and logged here.
 */
async function share(list: CategorizedListItems) {
  try {
    await Share.share({ message: formatListForSharing(list) });
  } catch (error) {
    Log.error(NUTRITION_ERROR_LOG_TAG, `The list wasn't shared: ${describeError(error)}`);
  }
}

/**
 * Turns the list into flat entries, section by section, and remembers which sections are folded.
 * The result is kept until the list, the handlers or the folding changes, so `handlers` has to be
 * memoized by the caller.
 */
function useSections(list: CategorizedListItems | undefined, handlers: ListItemHandlers) {
  // Keyed by section title. A title that isn't in the record counts as open, so a new category
  // starts open while the completed items start folded.
  const [collapsed, setCollapsed] = useState<Readonly<Record<string, boolean>>>({
    [COMPLETED]: true,
  });

  return useMemo(
    () =>
      getSections(list).flatMap(([title, data]) => {
        const isCollapsed = collapsed[title] ?? false;
        // Sets the opposite of what was rendered, not of the newest state: two presses before the
        // next render fold once. Spreading `before` keeps the other sections as they are.
        const toggleIsCollapsed = () =>
          setCollapsed((before) => ({ ...before, [title]: !isCollapsed }));
        const testID = `grocery-list-section-${title}`;
        return getSectionEntries({ title, data, isCollapsed, toggleIsCollapsed, testID }, handlers);
      }),
    [list, handlers, collapsed],
  );
}

/**
 * Renders nothing and only runs the hook. `order` is a string so that it compares by value: rows
 * "a" and "b" give "a,b" on each render, and a different text only when a row comes, goes or
 * moves.
 */
function MovingRows({ order }: { order: string }) {
  useTouchPause(order);
  return null;
}

/** The person's shopping list, by category. */
export function GroceryListPageContainer() {
  // `list` is undefined until there is one to show. Until then the header has no actions and there
  // is no add button.
  const { list, error, reload, changes } = useGroceryList();
  const { recenterAndSetActiveSwipeable } = useSwipeableState();
  const deletion = useVisibilityState(false);
  const { editor, openEditor } = useItemEditor();

  // Picks out just the functions that rows use. The object stays the same while its three sources
  // do; a fresh one on each render would make `useSections` rebuild the entries each time.
  const handlers = useMemo(() => {
    const { checkOffItem, deleteItem } = changes;
    return { checkOffItem, deleteItem, editItem: openEditor, recenterAndSetActiveSwipeable };
  }, [changes, openEditor, recenterAndSetActiveSwipeable]);
  const sections = useSections(list, handlers);

  function getEntries(): readonly ScrollingPageListItem[] {
    // A list comes before an error, so if both are set the rows stay on the page. The assistant's
    // message closes the full list and the empty one alike.
    if (list) return [...(sections.length > 0 ? sections : [EMPTY]), MESSAGE];
    // Neither a list nor an error means that the first read is still under way.
    if (!error) return LOADING;
    return [{ key: 'error', component: GroceryListError, data: { error, onTryAgain: reload } }];
  }

  // Hides the confirmation at once and doesn't wait for the deletion to finish.
  function deleteAll() {
    deletion.hide();
    void changes.deleteAllItems();
  }

  return (
    <>
      <RivuzeScrollingPageList
        testID={GROCERY_LIST_PAGE_TEST_ID}
        shouldRenderSyncSpinner={false}
        listData={getEntries()}
        header={
          <>
            <GroceryListHeader>
              {list && (
                <ActionHeader
                  list={list}
                  onShare={() => void share(list)}
                  onDeleteAll={deletion.show}
                />
              )}
            </GroceryListHeader>
            <MovingRows order={sections.map(({ key }) => key).join()} />
            {/*
             * The add button is no entry of the list: its sheet is still open when the first item
             * shows.
             */}
            {list && (
              <View style={styles.add}>
                <ListAddItemButton addItemToList={changes.addItem} />
              </View>
            )}
          </>
        }
      />
      <EditItemBottomSheet {...editor} editItem={changes.editItem} />
      <RivuzeBottomSheetContent
        testID={GROCERY_LIST_PAGE_DELETE_ALL_MODAL_TEST_ID}
        visible={deletion.isVisible}
        onCloseTouch={deletion.hide}
        headline={getString('delete_grocery_list_confirmation_title')}
        ctaButtonText={getString('delete_grocery_list_confirmation_confirm')}
        ctaButtonOnPress={deleteAll}
        linkButtonText={getString('delete_grocery_list_confirmation_cancel')}
        linkButtonOnPress={deletion.hide}
      >
        {getString('delete_grocery_list_confirmation_text')}
      </RivuzeBottomSheetContent>
    </>
  );
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', paddingTop: rivuzeSpacing.huge },
  add: {
    alignItems: 'flex-start',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
