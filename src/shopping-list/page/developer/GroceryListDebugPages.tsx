/*
 * A developer page with a button to the real list page and, below it, the items as plain rows. The
 * rows use the same list hook, editor and edit sheet as the real page, so their buttons change the
 * person's actual list. There are no sections, folding or swiping here.
 */
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { useGroceryList } from '../list/useGroceryList';
import { EditItemBottomSheet } from '../sheets/EditItemBottomSheet';
import { useItemEditor } from '../sheets/useItemEditor';

/** The list without the page around it. */
function DebugList() {
  const { list, changes } = useGroceryList();
  const { editor, openEditor } = useItemEditor();
  // Flattens the map of categories into one array, and each row carries its category for the
  // label: two categories with two items and one item give three rows. Without a list the array is
  // empty and only the sheet remains.
  const rows = Array.from(list?.categorizedItems ?? []).flatMap(([category, items]) =>
    items.map((item) => ({ category, item })),
  );
  // Rows of all categories are siblings, so an item's id has to be unique across the whole list,
  // not just in its category. The "complete" button passes the opposite of the present state, so
  // on a completed item it undoes the completion.
  return (
    <>
      {rows.map(({ category, item }) => (
        <View key={item.id} style={styles.row}>
          <RivuzeText style={[styles.text, item.completed && styles.completed]}>
            {`${category}: ${item.value}`}
          </RivuzeText>
          <RivuzeLinkButton
            testID="deleteItem"
            size="small"
            text="delete"
            onPress={() => void changes.deleteItem(item)}
          />
          <RivuzeLinkButton
            testID="completeItem"
            size="small"
            text="complete"
            onPress={() => void changes.checkOffItem(item, !item.completed)}
          />
          <RivuzeLinkButton
            testID="editItem"
            size="small"
            text="edit"
            onPress={() => openEditor(item)}
          />
        </View>
      ))}
      <EditItemBottomSheet {...editor} editItem={changes.editItem} />
    </>
  );
}

export default function GroceryListDebugPages() {
  return (
    <RivuzeDeveloperPage title="Shopping list">
      <RivuzeButtonTextStandard
        testID="groceryListPageButton"
        title="Navigate to GroceryListPage"
        onPress={() => navigate('GroceryListPage')}
      />
      <DebugList />
    </RivuzeDeveloperPage>
  );
}

/**
 * The text takes the width that the three buttons leave, and long values wrap there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  text: { flex: 1 },
  completed: { textDecorationLine: 'line-through' },
});
