import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { InsightSvg } from '../../parts/InsightSvg';
import { ICON_SIZE, sectionStyles } from './sectionStyles';

const HEIGHT = 66;

export function InsightsWeeklyReportFooter({ icon, text }: { icon: string; text: string }) {
  return (
    <View style={[sectionStyles.row, styles.footer]}>
      <InsightSvg imageUri={icon} width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText style={[sectionStyles.message, styles.text]}>{text}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.core200,
  },
  text: { flexShrink: 1 },
});
