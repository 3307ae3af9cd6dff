/*
 * Renders the heading and an optional description of a set-up page, and lets the parent move
 * accessibility focus to the heading again later. The parent's ref receives a small handle, not
 * the text element itself, and a call on it is passed on to the title.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText, type RivuzeTextHandle } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface VbmOobeHeaderHandle {
  /** Moves the screen reader's focus to the title. */
  focusAccessibilityHeader: () => void;
}

interface VbmOobeHeaderProps {
  title: string;
  description?: string;
  ref?: Ref<VbmOobeHeaderHandle>;
}

/** The title and description of a set-up page. The screen reader begins with the title. */
export function VbmOobeHeader({ title, description, ref }: VbmOobeHeaderProps) {
  const titleText = useRef<RivuzeTextHandle>(null);
  // The empty dependency list is enough because the function reads titleText.current when it's
  // called. Before mounting or after unmounting that is null, and the call does nothing.
  useImperativeHandle(
    ref,
    () => ({ focusAccessibilityHeader: () => titleText.current?.focusAccessibilityText() }),
    [],
  );

  // The double negation turns an empty description into false; a bare empty string inside a View
  // would be an error in React Native.
  return (
    <View style={styles.column}>
      <View style={styles.title}>
        <RivuzeText ref={titleText} role="heading" autoAccessibilityFocus style={styles.titleText}>
          {title}
        </RivuzeText>
      </View>
      {!!description && <RivuzeText>{description}</RivuzeText>}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { marginRight: rivuzeSpacing.base, marginBottom: rivuzeSpacing.medium },
  title: { marginBottom: rivuzeSpacing.base },
  titleText: {
    ...rivuzeFontsV2.extraLarge,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
