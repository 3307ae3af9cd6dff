import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from './TextWithLoading';

/** Draws a text with one element for each paragraph. The caller lays them out. */
export function MultipleParagraphsWithLoading(props: {
  multiLineText?: string;
  style?: StyleProp<TextStyle>;
}): ReactElement[] {
  const paragraphs = props.multiLineText?.split('\n') ?? [undefined];
  return paragraphs.map((paragraph, index) => (
    <TextWithLoading key={index} style={[styles.paragraph, props.style]}>
      {paragraph}
    </TextWithLoading>
  ));
}

const styles = StyleSheet.create({
  paragraph: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.base },
});
