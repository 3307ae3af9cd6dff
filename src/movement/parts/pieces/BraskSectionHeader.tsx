/*
 * Draws a section's title as a heading on a single line, followed by a dot and a suffix if there
 * is one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface BraskSectionHeaderProps {
  title: string;
  /** How many things the section holds, for one. */
  titleSuffix?: string;
  /**
   * Comes after the row's own style, so it can override the padding.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * A prefix: "scores" gives "scores-title" and "scores-title-suffix". The row itself carries no
   * id.
   */
  testID?: string;
}

/**
 * The suffix is turned into a boolean before it decides, because React Native doesn't accept a
 * bare empty string inside a View. The text "0" still counts as a suffix.
 */
export function BraskSectionHeader(props: BraskSectionHeaderProps) {
  const { title, titleSuffix, containerStyle, testID } = props;

  return (
    <View style={[styles.row, containerStyle]}>
      <RivuzeText
        role="heading"
        aria-level={2}
        numberOfLines={1}
        testID={testID && `${testID}-title`}
        style={styles.title}
      >
        {title}
      </RivuzeText>
      {!!titleSuffix && (
        <>
          <View style={styles.dot} />
          <RivuzeText
            numberOfLines={1}
            testID={testID && `${testID}-title-suffix`}
            style={styles.suffix}
          >
            {titleSuffix}
          </RivuzeText>
        </>
      )}
    </View>
  );
}

/**
 * Just the title may shrink, so a long one is cut off and the suffix keeps its width.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.capsMedium, flexShrink: 1, color: rivuzeColorsV2.brandText },
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    marginHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.secondaryText,
  },
  suffix: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.secondaryText },
});
