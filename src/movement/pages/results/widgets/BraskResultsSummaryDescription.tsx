import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionDataResult } from '../../../base/records';
import { braskLocalization } from '../../../strings';
import { getResultsSummaryDescription } from './getResultsSummaryDescription';

interface BraskResultsSummaryDescriptionProps {
  lastSessionDataResult: SessionDataResult;
  preLastSessionDataResult: SessionDataResult | undefined;
  /** Days on which the person has exercised. Undefined until they are known. */
  adherenceDates: readonly string[] | undefined;
  userName: string | undefined;
}

/** Describes the result in words. */
export function BraskResultsSummaryDescription(props: BraskResultsSummaryDescriptionProps) {
  const text = getResultsSummaryDescription(
    props.lastSessionDataResult,
    props.preLastSessionDataResult,
    props.adherenceDates,
  );
  if (text === null) return null;
  const [first, ...others] = text.split('\n');

  return (
    <View style={styles.section}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {braskLocalization.getString('results_summary_description_title')}
      </RivuzeText>
      <RivuzeText textBreakStrategy="simple" style={rivuzeFontsV2.paragraphBase}>
        {!!props.userName && <RivuzeText style={styles.name}>{`${props.userName} - `}</RivuzeText>}
        {first}
      </RivuzeText>
      {others.length > 0 && (
        <RivuzeText textBreakStrategy="simple" style={rivuzeFontsV2.paragraphBase}>
          {others.join('\n')}
        </RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  name: { fontFamily: fontsV2.orlen.bold },
});
