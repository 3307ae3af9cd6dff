import { StyleSheet, View } from 'react-native';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../../strings';

interface VbcDateSelectorHeaderProps {
  /** The day of the shown one. */
  date: string;
  onPreviousPress: () => void;
  previousEnabled: boolean;
  onNextPress: () => void;
  nextEnabled: boolean;
}

/** Which of the scans is shown, and the way to its neighbours. */
export function VbcDateSelectorHeader(props: VbcDateSelectorHeaderProps) {
  return (
    <View style={styles.row}>
      <RivuzeText aria-live="polite" numberOfLines={1} testID="shownScanDate" style={styles.date}>
        {props.date}
      </RivuzeText>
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    marginVertical: rivuzeSpacing.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  date: { ...rivuzeFontsV2.capsMedium, flex: 1, color: rivuzeColorsV2.secondaryText },
});
