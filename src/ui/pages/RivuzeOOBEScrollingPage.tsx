/*
 * Stacks a fixed header, a scroll view, an optional footer and a spacer inside the screen frame,
 * then puts this stack on one of two backgrounds. The frame handles the status bar and the
 * keyboard, but leaves the lower inset to its children, hence the spacer at the end. All the props
 * go on to the header as well, so a prop added here reaches it too.
 */
import type { ReactNode } from 'react';
import {
  type ColorValue,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { RivuzeOOBEHeader, type RivuzeOOBEHeaderProps } from '#ui/headers';
import { RivuzeBackgroundGradientContainer } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectComponentForMireoLite,
} from '#ui/tokens';

import { frameStyles } from './frame/frameStyles';
import { ScreenFrame } from './frame/ScreenFrame';
import { usePageInsets } from './frame/usePageInsets';

export interface RivuzeOOBEScrollingPageProps extends RivuzeOOBEHeaderProps {
  /** The header's mode. There is only this one. */
  headerMode?: 'Static';
  /**
   * An empty text counts as none, so it leaves no margin behind.
   */
  description?: string;
  descriptionStyleOverride?: StyleProp<TextStyle>;
  /**
   * The content's style. The content has margins: use `paddingHorizontal: 0` for rows with their
   * own.
   */
  contentStyleOverride?: StyleProp<ViewStyle>;
  /** A footer that stays at the bottom, above the keyboard. It has margins, too. */
  footer?: ReactNode;
  /**
   * This has no effect without a footer.
   */
  footerStyle?: StyleProp<ViewStyle>;
  /**
   * Only the variant with a gradient uses this; the one on white paper ignores it.
   */
  gradientColor?: ColorValue;
  testID?: string;
  children?: ReactNode;
}

/** A set-up page whose content scrolls between header and footer. */
export function RivuzeOOBEScrollingPage(props: RivuzeOOBEScrollingPageProps) {
  const { description, footer, gradientColor = rivuzeColorsV2.personBackgroundGradient } = props;
  const { bottom } = usePageInsets();

  // The stack is built once and shared by both variants. `handled` lets a button in the content
  // react to the first tap while the keyboard is open, instead of that tap only closing the
  // keyboard.
  const page = (
    <ScreenFrame testID={props.testID}>
      <RivuzeOOBEHeader {...props} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, props.contentStyleOverride]}
      >
        {description ? (
          <RivuzeText
            testID="header-instructions"
            style={[styles.description, props.descriptionStyleOverride]}
          >
            {description}
          </RivuzeText>
        ) : null}
        {props.children}
      </ScrollView>
      {footer ? <View style={[styles.footer, props.footerStyle]}>{footer}</View> : null}
      <View style={{ height: bottom }} />
    </ScreenFrame>
  );

  return selectComponentForMireoLite(
    <View style={frameStyles.paper}>{page}</View>,
    <RivuzeBackgroundGradientContainer color={gradientColor}>
      {page}
    </RivuzeBackgroundGradientContainer>,
  );
}

/**
 * `flexGrow` stretches short content to the scroll view's height, so that a child can be centered
 * or pushed down, and still lets long content grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  description: {
    ...rivuzeFontsV2.base,
    marginBottom: rivuzeSpacing.medium,
    color: rivuzeColorsV2.core800,
  },
  footer: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.base,
  },
});
