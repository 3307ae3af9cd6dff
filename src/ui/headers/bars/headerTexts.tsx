import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { disableAccessibleForiOSTesting } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  capitals,
  rivuzeHeaderFontChild,
  rivuzeHeaderFontParent,
  rivuzeHeaderFontSubHeader,
} from '#ui/tokens';

export const HEADER_TITLE_TEST_ID = 'header-title';

/** The limit for the text size in headers, because two lines have to fit into the bar. */
export const LARGEST_HEADER_TEXT_SCALE = 1.25;

interface HeaderTextProps {
  title?: string;
  accessibilityLabel?: string;
  style?: StyleProp<TextStyle>;
}

interface CasedHeaderTextProps extends HeaderTextProps {
  /** Whether to write the text in capitals. It's on by default, but the lite look never does. */
  upperCaseTitle?: boolean;
}

export function RivuzeHeaderParentText({ title, accessibilityLabel, style }: HeaderTextProps) {
  return (
    <RivuzeText
      accessible
      role={title ? 'heading' : undefined}
      accessibilityLabel={accessibilityLabel ?? title}
      testID={HEADER_TITLE_TEST_ID}
      numberOfLines={1}
      maxFontSizeMultiplier={LARGEST_HEADER_TEXT_SCALE}
      style={[styles.parent, style]}
    >
      {title}
    </RivuzeText>
  );
}

export function RivuzeHeaderChildText(props: CasedHeaderTextProps) {
  const { title, accessibilityLabel = title, upperCaseTitle = true, style } = props;

  return (
    <RivuzeText
      accessible
      role={accessibilityLabel ? 'heading' : undefined}
      accessibilityLabel={accessibilityLabel}
      testID={HEADER_TITLE_TEST_ID}
      numberOfLines={2}
      maxFontSizeMultiplier={LARGEST_HEADER_TEXT_SCALE}
      style={[styles.child, upperCaseTitle && capitals, style]}
    >
      {title}
    </RivuzeText>
  );
}

export function RivuzeHeaderSubHeaderText(
  props: CasedHeaderTextProps & { numberOfLines?: number },
) {
  const { title, accessibilityLabel = title, upperCaseTitle = true, style } = props;
  const isSilent = !accessibilityLabel;

  return (
    <RivuzeText
      accessible={!isSilent && disableAccessibleForiOSTesting().accessible}
      aria-hidden={isSilent}
      numberOfLines={props.numberOfLines}
      accessibilityLabel={accessibilityLabel}
      testID={HEADER_TITLE_TEST_ID}
      maxFontSizeMultiplier={LARGEST_HEADER_TEXT_SCALE}
      style={[styles.subHeader, upperCaseTitle && capitals, style]}
    >
      {title}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  parent: { ...rivuzeHeaderFontParent, textAlign: 'center' },
  child: { ...rivuzeHeaderFontChild, textAlign: 'center' },
  subHeader: { ...rivuzeHeaderFontSubHeader, textAlign: 'center' },
});
