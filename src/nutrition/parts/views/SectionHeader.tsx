import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { IconCaretDownBrand650, IconCaretUpBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

const SECTION_HEADER_TEST_ID = 'section-header';
const TITLE_SUFFIX_TEST_ID = 'title-suffix';

interface SectionHeaderProps {
  title: string;
  /** A text after the title, such as a count. */
  titleSuffix?: string;
  isExpanded: boolean;
  toggleIsExpanded: () => void;
  containerStyleOverride?: StyleProp<ViewStyle>;
  titleStyleOverride?: StyleProp<TextStyle>;
  titleSuffixStyleOverride?: StyleProp<TextStyle>;
}

/** The title of a section that can be folded. */
export function SectionHeader({ title, titleSuffix, isExpanded, ...props }: SectionHeaderProps) {
  const Caret = isExpanded ? IconCaretUpBrand650 : IconCaretDownBrand650;
  const label = `${title} ${getString('collapsible_section_accessibility_label_suffix')}`;
  const hint = getString(
    isExpanded
      ? 'section_is_expanded_accessibility_hint'
      : 'section_is_collapsed_accessibility_hint',
  );

  return (
    <Pressable
      testID={SECTION_HEADER_TEST_ID}
      role="button"
      aria-label={formatAccessible(label)}
      aria-expanded={isExpanded}
      accessibilityHint={formatAccessible(hint)}
      onPress={props.toggleIsExpanded}
      style={({ pressed }) => [
        styles.header,
        props.containerStyleOverride,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.title}>
        <RivuzeText style={[styles.titleText, props.titleStyleOverride]}>{title}</RivuzeText>
        {!!titleSuffix && (
          <RivuzeText
            testID={TITLE_SUFFIX_TEST_ID}
            style={[styles.titleText, props.titleSuffixStyleOverride]}
          >
            {titleSuffix}
          </RivuzeText>
        )}
      </View>
      <View testID={`${SECTION_HEADER_TEST_ID}-caret`}>
        <Caret />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
  },
  pressed: { opacity: disabledOpacity },
  title: { flexDirection: 'row', flexShrink: 1, gap: rivuzeSpacing.tiny },
  titleText: { ...rivuzeFontsV2.h4, flexShrink: 1, color: rivuzeColorsV2.brandText },
});
