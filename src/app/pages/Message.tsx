import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeButtonStacked, RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface Action {
  title: string;
  onPress: () => void;
  isLoading?: boolean;
}

interface MessageProps {
  picture: Picture;
  title: string;
  text?: string;
  action: Action;
  link?: { text: string; onPress: () => void };
  /** Below the text. */
  children?: ReactNode;
}

/** Fills a page: picture and words in its middle, what to do about it at its bottom. */
export function Message({
  picture: Illustration,
  title,
  text,
  action,
  link,
  children,
}: MessageProps) {
  return (
    <>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.words}>
        <Illustration />
        <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
          {title}
        </RivuzeText>
        {!!text && <RivuzeText style={styles.text}>{text}</RivuzeText>}
        {children}
      </ScrollView>
      <View style={styles.actions}>
        {link ? (
          <RivuzeButtonStacked buttonProps={{ ...action, style: 'primary' }} linkProps={link} />
        ) : (
          <RivuzePrimaryButton {...action} />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  words: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  actions: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingVertical: rivuzeSpacing.base },
});
