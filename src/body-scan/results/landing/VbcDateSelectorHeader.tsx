import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { vbcLocalization } from '../../strings';

interface RivuzeUnclickableButtonProps {
  title?: string;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A label that looks like the buttons beside it. */
function RivuzeUnclickableButton(props: RivuzeUnclickableButtonProps) {
  const { title, testID, containerStyle } = props;
  return (
    <View {...createTestIDProp(testID)} style={[styles.pill, containerStyle]}>
      <RivuzeText numberOfLines={1} style={styles.title}>
        {title || '-'}
      </RivuzeText>
    </View>
  );
}

interface VbcDateSelectorHeaderProps {
  filterButtonText: string;
  onPreviousPress: () => void;
  previousEnabled: boolean;
  onNextPress: () => void;
  nextEnabled: boolean;
}

/** Which of the scans is shown, and the way to its neighbours. */
export function VbcDateSelectorHeader(props: VbcDateSelectorHeaderProps) {
  return (
    <View style={styles.row}>
      <View aria-live="polite" style={styles.label}>
        <RivuzeUnclickableButton testID="filterButtonID" title={props.filterButtonText} />
      </View>
      <RivuzeSmallImageButton
        testID="previousSelectorButtonID"
        imageSource={backArrow}
        accessibilityLabel={vbcLocalization('accessibility_header_prev_btn')}
        disabled={!props.previousEnabled}
        onPress={props.onPreviousPress}
      />
      <RivuzeSmallImageButton
        testID="nextSelectorButtonID"
        imageSource={forwardArrow}
        accessibilityLabel={vbcLocalization('accessibility_header_next_btn')}
        disabled={!props.nextEnabled}
        onPress={props.onNextPress}
      />
    </View>
  );
}

const PILL_HEIGHT = rivuzeSpacing.large;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    marginVertical: rivuzeSpacing.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  label: { flex: 1, flexDirection: 'row' },
  pill: {
    ...rivuzeShadowsV2.shadow000,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: PILL_HEIGHT,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderRadius: PILL_HEIGHT / 2,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  title: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
