import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { StretchPicture } from './StretchPicture';

interface NoticeProps {
  title: string;
  text: string;
  /** What to do about it, at the bottom. */
  children?: ReactNode;
}

/** In place of the scores, when nothing has gone wrong. */
export const Notice = ({ title, text, children }: NoticeProps) => (
  <View style={styles.page}>
    <View style={styles.words}>
      <StretchPicture />
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.text}>{text}</RivuzeText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  words: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
