import { StyleSheet, View } from 'react-native';

import type { Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

const ICON_FIELD = 36;
const FOCUSED_COLOR = selectV2ColorFromKeyForMireoLite('baseText', 'brand600');

interface HomeTabBarButtonProps {
  focused: boolean;
  activeIcon: Icon;
  inactiveIcon: Icon;
  label: string;
}

/** Draws a tab. The bar around it handles the press. */
export function HomeTabBarButton({
  focused,
  activeIcon,
  inactiveIcon,
  label,
}: HomeTabBarButtonProps) {
  const TabIcon = focused ? activeIcon : inactiveIcon;
  const color = focused ? FOCUSED_COLOR : rivuzeColorsV2.secondaryText;

  return (
    <View style={styles.column}>
      <View style={styles.field}>
        <TabIcon color={color} />
      </View>
      <RivuzeText numberOfLines={1} style={[rivuzeFontsV2.tiny, focused && styles.bold, { color }]}>
        {label}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  field: { alignItems: 'center', justifyContent: 'center', width: ICON_FIELD, height: ICON_FIELD },
  bold: { fontFamily: fontsV2.orlen.bold },
});
