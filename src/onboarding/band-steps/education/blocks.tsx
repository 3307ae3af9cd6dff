/*
 * Provides the two building blocks for the body of an education page: a picture that takes up the
 * free space, and a column of paragraphs.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useIsSmallWindowWidth } from '#ui/base';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ImageSectionProps {
  /**
   * A component, not an element. `ImageSection` renames it to `Drawing`, because JSX takes a
   * lowercase tag for a built-in element.
   */
  picture: Picture;
  testID: string;
  /** The style of the square that contains the picture. */
  pictureStyle?: StyleProp<ViewStyle>;
}

/** Fills the free space, with a picture in the middle. */
export function ImageSection({ picture: Drawing, testID, pictureStyle }: ImageSectionProps) {
  const marginTop = useIsSmallWindowWidth() ? rivuzeSpacing.small : rivuzeSpacing.medium;

  return (
    <View style={[styles.section, { marginTop }]}>
      <View testID={testID} style={[styles.square, pictureStyle]}>
        <Drawing width="100%" height="100%" />
      </View>
    </View>
  );
}

/**
 * Each text is also its React key, so the texts of one list have to differ.
 */
export function ListContent({ texts }: { texts: readonly string[] }) {
  return (
    <View style={styles.paragraphs}>
      {texts.map((text) => (
        <RivuzeText key={text} style={styles.paragraph}>
          {text}
        </RivuzeText>
      ))}
    </View>
  );
}

/**
 * The square's height follows from its width: in a section 300 wide it measures 210 by 210. A
 * `pictureStyle` with another width keeps it square.
 */
const styles = StyleSheet.create({
  section: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  square: { width: '70%', aspectRatio: 1 },
  paragraphs: { gap: rivuzeSpacing.base, marginTop: rivuzeSpacing.small },
  paragraph: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
