import { createContext, type Ref, use, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, type TextInstance, type TextProps } from 'react-native';

import { liveRegionProps } from '#native/accessibility';
import { needsItalicStyle } from '#native/typefaces';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { isFontScalingAllowed } from './fontScaling';
import { AccessibilityFocus, moveAccessibilityFocus } from './spoken/AccessibilityFocus';
import { Announcement } from './spoken/Announcement';
import { livenessOf, LivenessContext } from './spoken/liveness';
import { textOf } from './spoken/textOf';

export interface RivuzeTextHandle {
  /** Moves the screen reader's focus to this text. */
  focusAccessibilityText(): void;
}

export interface RivuzeTextProps extends Omit<TextProps, 'onPress'> {
  /**
   * Whether the text gets the screen reader's focus when it is first shown, and after each change.
   * Use it for the title of a page whose steps share the screen.
   */
  autoAccessibilityFocus?: boolean;
  /** Called for a press, which makes the text a link. */
  onPress?: () => void;
  ref?: Ref<RivuzeTextHandle>;
}

const IsInsideText = createContext(false);

/**
 * In a browser, only an element with a tab index can get the focus. With -1, the tab key skips it.
 */
const TAKES_FOCUS = { tabIndex: -1 };

function linkProps(onPress: () => void, { role, accessibilityRole }: TextProps) {
  if (role ?? accessibilityRole) return { onPress };
  return {
    onPress,
    role: 'link' as const,
    // Browsers handle the Enter key only for links with an address.
    onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress(),
  };
}

/**
 * The component for all text of the application. Its style is `base` in `baseText`, or inside
 * another text that text's style. The screen reader announces it automatically with the role
 * "alert" or "status" when it appears or changes, and with only `aria-live` when it changes.
 */
export function RivuzeText({
  autoAccessibilityFocus = false,
  onPress,
  ref,
  style,
  'aria-live': live,
  ...props
}: RivuzeTextProps) {
  const isNested = use(IsInsideText);
  const liveness = livenessOf({ role: props.role, 'aria-live': live }, use(LivenessContext));
  const text = useRef<TextInstance>(null);

  useImperativeHandle(
    ref,
    () => ({ focusAccessibilityText: () => moveAccessibilityFocus(text.current) }),
    [],
  );

  const isLink = onPress !== undefined && !props.disabled;
  const takesFocus = !isLink && (autoAccessibilityFocus || ref !== undefined);

  const { fontFamily, fontSize } = StyleSheet.flatten(style) ?? {};
  // If the caller sets another font size, the line height of `base` must not apply.
  const defaultStyle = fontSize === undefined ? baseText : styles.ink;

  return (
    <IsInsideText value>
      <Text
        allowFontScaling={isFontScalingAllowed()}
        {...props}
        {...liveRegionProps(live)}
        {...(takesFocus && TAKES_FOCUS)}
        {...(isLink && linkProps(() => onPress(), props))}
        ref={text}
        style={[
          !isNested && defaultStyle,
          takesFocus && styles.noFocusRing,
          style,
          isNested && styles.part,
          needsItalicStyle(fontFamily) && styles.italic,
        ]}
      />
      {autoAccessibilityFocus && <AccessibilityFocus view={text} words={textOf(props.children)} />}
      {liveness && !isNested && !props['aria-hidden'] && (
        <Announcement
          text={props['aria-label'] ?? props.accessibilityLabel ?? textOf(props.children)}
          liveness={liveness}
        />
      )}
    </IsInsideText>
  );
}

const styles = StyleSheet.create({
  ink: { fontFamily: fontsV2.orlen.regular, color: rivuzeColorsV2.baseText },
  italic: { fontStyle: 'italic' },
  noFocusRing: { outlineStyle: 'solid', outlineWidth: 0 },
  // On a phone, the line height of one part holds for the whole text, and cuts off larger ones. So
  // parts take that of the text around them. A browser ignores this, and needs no such help.
  part: { lineHeight: undefined },
});

const baseText = [styles.ink, rivuzeFontsV2.base];
