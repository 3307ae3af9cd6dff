import { StyleSheet, View } from 'react-native';

import type { Gender } from '#platform/health-data';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { WHRAppleFemale, WHRAppleMale, WHRPearFemale, WHRPearMale } from '../../pictures';
import { vbcLocalization } from '../../strings';

const SHAPES = {
  Female: [WHRPearFemale, WHRAppleFemale],
  Male: [WHRPearMale, WHRAppleMale],
};

interface WaistHipRatioExamplesViewProps {
  gender?: `${Gender}`;
  showBottomString: boolean;
  contentString?: string;
}

/** A body that is wider at its hips, and one that is wider at its waist. */
export function WaistHipRatioExamplesView(props: WaistHipRatioExamplesViewProps) {
  const { gender, showBottomString, contentString } = props;

  return (
    <View style={styles.examples}>
      {gender && (
        <View style={styles.row}>
          {SHAPES[gender].map((Shape, index) => (
            <View key={index} style={styles.box}>
              <Shape width="100%" />
            </View>
          ))}
        </View>
      )}
      {showBottomString && (
        <RivuzeText style={styles.caption}>
          {vbcLocalization('waist_hip_above_body_fat')}
        </RivuzeText>
      )}
      {!!contentString && (
        <RivuzeText style={rivuzeFontsV2.paragraphBase}>{contentString}</RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  examples: { gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    ...rivuzeShadowsV2.shadow100,
    width: '47%',
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  caption: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
