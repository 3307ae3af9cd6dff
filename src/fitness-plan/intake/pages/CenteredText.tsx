import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { SplitParagraphs } from './SplitParagraphs';

/** The text under a page's title. */
export const CenteredText = ({ children }: { children: string }) => (
  <View>
    <SplitParagraphs multiLineText={children} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({ text: { color: colors.core800, textAlign: 'center' } });
