import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { liveNavigate, type LivePageName, usePageHandle } from '#core/navigation';
import { extendsBaseProps } from '#ui/base';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { mainTabBarHeight, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const ENTRY_HEIGHT = 60;
const ICON_SIZE = 32;

interface BaseActionMenuButtonProps {
  Icon: Picture;
  title: string;
  onPressRouteName: LivePageName;
  /** The button's distance from the tab bar. */
  bottomPadding: number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

/** An entry of the menu. It closes the menu first, so that going back doesn't return to that. */
export function BaseActionMenuButton({
  Icon,
  title,
  onPressRouteName,
  bottomPadding,
  accessibilityLabel = title,
  accessibilityHint,
}: BaseActionMenuButtonProps) {
  const menu = usePageHandle();
  const bottom = mainTabBarHeight + bottomPadding + useSafeAreaInsets().bottom;

  function open() {
    menu.goBack();
    liveNavigate(onPressRouteName, {});
  }

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityLabel, accessibilityHint })}
      role="button"
      onPress={open}
      style={({ pressed }) => [styles.pill, { bottom }, pressed && styles.pressed]}
    >
      <Icon width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText numberOfLines={1} style={styles.title}>
        {title}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: rivuzeSpacing.base,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    maxWidth: '90%',
    height: ENTRY_HEIGHT,
    marginBottom: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  title: { ...rivuzeFontsV2.h4, flexShrink: 1, color: rivuzeColorsV2.textHeaderPrimary },
});
