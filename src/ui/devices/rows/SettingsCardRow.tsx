import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const SETTINGS_CARD_ICON_SIZE = 16;

export const iconSize = { width: SETTINGS_CARD_ICON_SIZE, height: SETTINGS_CARD_ICON_SIZE };

interface SettingsCardRowProps {
  icon: ReactNode;
  title: string;
  /** Content under the title: a text, or an element. */
  children?: ReactNode;
}

/** The layout of every row of the band's settings card. */
export function SettingsCardRow({ icon, title, children }: SettingsCardRowProps) {
  return (
    <View style={styles.row}>
      <View style={iconSize}>{icon}</View>
      <View accessible style={styles.texts}>
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        {typeof children === 'string' ? <RivuzeText>{children}</RivuzeText> : children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: rivuzeSpacing.small },
  texts: { flexShrink: 1 },
  title: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brand700 },
});
