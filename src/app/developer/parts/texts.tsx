/*
 * Small text parts shared by the developer pages, so that headings, remarks, copyable answers and
 * named values look the same on each page that uses them.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { cornerRadius, fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export function Heading({ children }: PropsWithChildren) {
  return (
    <RivuzeText role="heading" aria-level={2} style={styles.heading}>
      {children}
    </RivuzeText>
  );
}

export function Note({ children }: PropsWithChildren) {
  return <RivuzeText style={styles.note}>{children}</RivuzeText>;
}

/** Shows an answer as text that can be copied. */
export function Printout({ children }: PropsWithChildren) {
  return (
    <RivuzeText selectable style={styles.printout}>
      {children}
    </RivuzeText>
  );
}

/**
 * React renders nothing for a boolean, so the value goes through String: false shows as "false"
 * and not as a blank. Name and value sit in one selectable text.
 */
export function InfoText({ name, value }: { name: string; value: string | number | boolean }) {
  return (
    <RivuzeText selectable>
      <RivuzeText style={rivuzeFontsV2.linkBase}>{name}</RivuzeText>: {String(value)}
    </RivuzeText>
  );
}

export const yesOrNo = (isSo: boolean) => (isSo ? 'Yes' : 'No');

/**
 * In printout, fontFamily must come after the spread, or a fontFamily from the small style would
 * replace it.
 */
const styles = StyleSheet.create({
  heading: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  note: { color: rivuzeColorsV2.core800 },
  printout: {
    ...rivuzeFontsV2.small,
    fontFamily: fontsV2.orlenMono.regular,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
