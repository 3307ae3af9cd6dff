import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { InsightSvg } from '../../parts/InsightSvg';
import { ICON_SIZE, sectionStyles } from './sectionStyles';

export interface SectionHeadingProps {
  icon: string;
  header: string;
}

export function SectionHeading({ icon, header }: SectionHeadingProps) {
  return (
    <View style={sectionStyles.row}>
      <InsightSvg imageUri={icon} width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText role="heading" style={styles.heading}>
        {header}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...rivuzeFontsV2.capsSmall, flexShrink: 1, color: rivuzeColorsV2.core800 },
});
