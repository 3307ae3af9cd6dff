import { Pressable, StyleSheet, View } from 'react-native';

import { CheckmarkButton } from '#nutrition/parts';
import type { ListItem as Item } from '#shopping-list/contract';
import { getString } from '#shopping-list/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const LIST_ITEM_TEST_ID = 'list-item';
const LIST_ITEM_EDIT_TEST_ID = 'list-item-edit';

interface ListItemProps {
  item: Item;
  markedComplete: boolean;
  onCheck: () => void;
  onEdit: () => void;
  /** A screen reader offers this with the text, for people who can't swipe. */
  onDelete: () => void;
}

const DELETE = 'delete';
const ROW_HEIGHT = 64;

export function ListItem({ item, markedComplete, onCheck, onEdit, onDelete }: ListItemProps) {
  const { value } = item;

  return (
    <View testID={`${LIST_ITEM_TEST_ID}-${value}`} style={styles.row}>
      <CheckmarkButton
        testID={`${LIST_ITEM_TEST_ID}-checkbox-${value}`}
        width={rivuzeSpacing.medium}
        height={rivuzeSpacing.medium}
        isSelected={markedComplete}
        onPress={onCheck}
        accessibilityLabel={value}
        selectedAccessibilityHint={getString(
          'shopping_list_checkmark_button_accessibility_hint_checked',
        )}
        unselectedAccessibilityHint={getString(
          'shopping_list_checkmark_button_accessibility_hint_unchecked',
        )}
      />
      <Pressable
        testID={`${LIST_ITEM_EDIT_TEST_ID}-${value}`}
        role="button"
        aria-label={value}
        accessibilityHint={getString('grocery_list_item_edit_accessibility_hint')}
        accessibilityActions={[{ name: DELETE, label: getString('grocery_list_delete_item') }]}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === DELETE && onDelete()}
        onPress={onEdit}
        style={({ pressed }) => [styles.text, pressed && styles.pressed]}
      >
        <RivuzeText style={[styles.value, markedComplete && styles.complete]}>{value}</RivuzeText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ROW_HEIGHT,
    paddingLeft: rivuzeSpacing.outsideGutter,
  },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingLeft: rivuzeSpacing.base,
    paddingRight: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  value: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.baseText },
  complete: { color: rivuzeColorsV2.core700, textDecorationLine: 'line-through' },
});
