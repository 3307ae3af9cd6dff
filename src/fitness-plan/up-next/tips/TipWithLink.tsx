import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from '../texts/TextWithLoading';

interface TipWithLinkProps {
  text?: string;
  linkText?: string;
  onPressLink: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const TipText = ({ children }: { children?: string }) => (
  <TextWithLoading
    placeholder={'some words in first line.\nsome words from the second line'}
    style={styles.text}
  >
    {children}
  </TextWithLoading>
);

/** The trainer's tip, with a link to do what it says. */
export const TipWithLink = ({ text, linkText, ...props }: TipWithLinkProps) => (
  <View style={[styles.tip, props.containerStyle]}>
    <TipText>{text}</TipText>
    {linkText ? (
      <RivuzeLinkButton text={linkText} caretRight onPress={props.onPressLink} />
    ) : (
      <TextWithLoading style={rivuzeFontsV2.capsBase} />
    )}
  </View>
);

const styles = StyleSheet.create({
  tip: { alignItems: 'flex-start', gap: rivuzeSpacing.base },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText },
});
