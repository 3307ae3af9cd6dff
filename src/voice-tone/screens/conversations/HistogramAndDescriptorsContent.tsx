import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../../data/records';
import {
  calculateColumns,
  getPEBinPercentagesFromSessions,
  UnlabeledEmotionHistogram,
} from '../../parts';
import { vbmL10n } from '../../strings';

interface HistogramAndDescriptorsContentProps {
  item: VbmSession;
  histogramWidth: number;
}

/** How somebody sounded in one conversation. */
export function HistogramAndDescriptorsContent({
  item,
  histogramWidth,
}: HistogramAndDescriptorsContentProps) {
  const [first, ...others] = item.descriptors;
  return (
    <View style={styles.content}>
      <UnlabeledEmotionHistogram
        histogramData={getPEBinPercentagesFromSessions([item])}
        histogramWidth={histogramWidth}
      />
      <View>
        {first && (
          <DescriptorRow
            title={vbmL10n.getString('vbm_descriptors_mostly_title')}
            descriptors={[first]}
          />
        )}
        {others.length > 0 && (
          <DescriptorRow
            title={vbmL10n.getString('vbm_descriptors_also_title')}
            descriptors={others.slice(0, 2)}
          />
        )}
      </View>
    </View>
  );
}

interface DescriptorRowProps {
  title: string;
  descriptors: readonly string[];
}

function DescriptorRow({ title, descriptors }: DescriptorRowProps) {
  const { oneColWidth, majorColumnWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View style={styles.row}>
      <RivuzeText
        style={[styles.title, { width: oneColWidth + majorColumnWidth - rivuzeSpacing.medium }]}
      >
        {title}
      </RivuzeText>
      {descriptors.map((descriptor) => (
        <RivuzeText key={descriptor} numberOfLines={1} style={styles.descriptor}>
          {descriptor}
        </RivuzeText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.small },
  row: { flexDirection: 'row', alignItems: 'baseline' },
  title: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  // Two long words fit beside each other with this style.
  descriptor: {
    ...rivuzeFontsV2.base,
    flexShrink: 1,
    marginRight: rivuzeSpacing.small,
    fontFamily: fontsV2.pagelyn.regular,
  },
});
