/*
 * Draws the two buttons for the whole list, share and delete all, side by side. Both go through
 * `ActionHeaderButton`, which holds the layout, the pressed and disabled looks and the
 * accessibility attributes; the wrappers add only a test ID, a title and an icon. The work itself
 * is left to the callbacks, and what is enabled is derived from the list on each render.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { HorizontalSpacer } from '#nutrition/parts';
import { IconDeleteBrand650, IconShare } from '#nutrition/pictures';
import type { CategorizedListItems } from '#shopping-list';
import { getString } from '#shopping-list/strings';
import type { Icon as DrawnIcon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { isShareEnabled } from '../list/sharing';

const DELETE_ALL_BUTTON_TEST_ID = 'delete_all_grocery_list';
const SHARE_BUTTON_TEST_ID = 'share_grocery_list';

/**
 * Chosen once, when the module loads, and shared by icon and title so that the two match.
 */
const COLOR = selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650');

interface ActionHeaderButtonProps {
  onPress: () => void;
  testID: string;
  title: string;
  disabled: boolean;
  /**
   * The component itself, not a rendered element: the button sets its size and colour.
   */
  icon: DrawnIcon;
}

function ActionHeaderButton(props: ActionHeaderButtonProps) {
  // `icon` is renamed because JSX takes a lower-case tag for a built-in element, not for a
  // variable.
  const { onPress, testID, title, disabled, icon: Icon } = props;

  // `disabled` blocks the press, while `aria-disabled` reports the state to screen readers. The
  // title stays on one line and ignores the system's text size, so large text can't widen the
  // header's buttons.
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={title}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      hitSlop={rivuzeSpacing.tiny}
      style={({ pressed }) => [
        styles.button,
        disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <Icon width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} color={COLOR} />
      <RivuzeText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.title}>
        {title}
      </RivuzeText>
    </Pressable>
  );
}

/**
 * What differs from one use to the next; the wrappers fix the rest. They spread these props first,
 * so their own test ID, title and icon would win.
 */
type ActionProps = Pick<ActionHeaderButtonProps, 'onPress' | 'disabled'>;

const ShareButton = (props: ActionProps) => (
  <ActionHeaderButton
    {...props}
    testID={SHARE_BUTTON_TEST_ID}
    title={getString('share_grocery_list_ingress_button_subtitle')}
    icon={IconShare}
  />
);

const DeleteButton = (props: ActionProps) => (
  <ActionHeaderButton
    {...props}
    testID={DELETE_ALL_BUTTON_TEST_ID}
    title={getString('delete_grocery_list_ingress_button_subtitle')}
    icon={IconDeleteBrand650}
  />
);

interface ActionHeaderProps {
  list: CategorizedListItems;
  onShare: () => void;
  onDeleteAll: () => void;
}

/** What can be done with the whole list. */
export const ActionHeader = ({ list, onShare, onDeleteAll }: ActionHeaderProps) => (
  <View style={styles.row}>
    <ShareButton onPress={onShare} disabled={!isShareEnabled(list)} />
    <HorizontalSpacer width={rivuzeSpacing.small} />
    <DeleteButton onPress={onDeleteAll} disabled={list.categorizedItems.size === 0} />
  </View>
);

/**
 * The width is a minimum, so a longer title widens its button instead of being squeezed into 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // "Delete all" needs a little more.
  button: { minWidth: 44, alignItems: 'center', gap: rivuzeSpacing.tiny },
  disabled: { opacity: 0.54 },
  pressed: { opacity: disabledOpacity },
  title: { ...rivuzeFontsV2.tiny, color: COLOR },
});
