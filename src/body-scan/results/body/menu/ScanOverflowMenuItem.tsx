import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ScanOverflowMenuItemProps {
  onPress: () => void;
  title: string;
  disabled?: boolean;
  testID?: string;
  /** Whether there is a line below the item. */
  isSeparatorEnabled?: boolean;
}

export function ScanOverflowMenuItem({
  isSeparatorEnabled = false,
  ...button
}: ScanOverflowMenuItemProps) {
  return (
    <>
      <RivuzeButtonTextStandard
        {...button}
        buttonStyle={styles.row}
        disabledButtonStyle={styles.disabledRow}
        textStyle={styles.title}
        disabledTextStyle={styles.disabledTitle}
        backgroundUnderlayColor={rivuzeColorsV2.brand100}
        textUnderlayColor={rivuzeColorsV2.brandText}
      />
      {isSeparatorEnabled && <View style={styles.separator} />}
    </>
  );
}

const HEIGHT = 64;

const styles = StyleSheet.create({
  row: {
    minHeight: HEIGHT,
    marginVertical: rivuzeSpacing.small,
    borderRadius: HEIGHT / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  disabledRow: { backgroundColor: rivuzeColorsV2.coreWhite },
  title: {
    ...rivuzeFontsV2.medium,
    color: rivuzeColorsV2.coreDark,
    textAlign: 'left',
    textTransform: 'none',
  },
  disabledTitle: { color: rivuzeColorsV2.core600 },
  separator: { height: 1, backgroundColor: rivuzeColorsV2.core300 },
});
