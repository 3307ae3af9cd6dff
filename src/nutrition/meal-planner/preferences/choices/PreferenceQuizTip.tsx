import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

const TIP_CONTENT_TEST_ID = 'tip-content';

export interface TipContent {
  icon: Picture;
  title: string;
  body: string;
}

/** A tip that helps to answer a question. */
export const PreferenceQuizTip = ({ tipContent }: { tipContent: TipContent }) => {
  const { icon: Ico, title, body } = tipContent;
  return (
    <View testID={TIP_CONTENT_TEST_ID} style={styles.tip}>
      <Ico width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
      <View style={styles.texts}>
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        <RivuzeText style={styles.body}>{body}</RivuzeText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: rivuzeSpacing.base, padding: rivuzeSpacing.medium },
  texts: { flex: 1 },
  title: {
    ...rivuzeFontsV2.labelText,
    color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
  },
  body: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark, textAlign: 'left' },
});
