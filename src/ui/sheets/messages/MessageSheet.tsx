import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeBottomSheet, type RivuzeBottomSheetProps } from '../card/RivuzeBottomSheet';

interface MessageSheetProps extends Pick<
  RivuzeBottomSheetProps,
  'visible' | 'onCloseTouch' | 'dismissible' | 'testID' | 'children'
> {
  headline?: string;
  headlineStyle?: StyleProp<TextStyle>;
  headlineTestId?: string;
  actions: ReactNode;
}

/** A sheet with a headline, an explanation, and buttons. */
export function MessageSheet({
  headline,
  headlineStyle,
  headlineTestId,
  actions,
  children,
  ...sheet
}: MessageSheetProps) {
  return (
    <RivuzeBottomSheet {...sheet} accessibilityLabel={headline}>
      <View style={[styles.column, sheet.dismissible !== false && styles.underCross]}>
        <View style={styles.message}>
          {!!headline && (
            <RivuzeText
              role="heading"
              autoAccessibilityFocus
              testID={headlineTestId}
              style={[rivuzeFontsV2.large, headlineStyle, styles.headline]}
            >
              {headline}
            </RivuzeText>
          )}
          {typeof children === 'string' ? (
            <RivuzeText>{children}</RivuzeText>
          ) : (
            !!children && <View>{children}</View>
          )}
        </View>
        {actions}
      </View>
    </RivuzeBottomSheet>
  );
}

/** This removes the margins of stacked buttons, so that all messages end in the same way. */
export const stackedInSheet = { marginTop: 0, marginBottom: -rivuzeSpacing.small };

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.medium, margin: rivuzeSpacing.small },
  underCross: { marginTop: 0 },
  message: { gap: rivuzeSpacing.small },
  headline: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
});
