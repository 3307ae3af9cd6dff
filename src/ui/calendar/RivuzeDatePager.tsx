import { StyleSheet, View } from 'react-native';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RivuzeDatePagerProps {
  /** The date of the entry that is shown. */
  date?: string;
  /** A label for the previous entry, for screen readers. */
  previousLabel: string;
  nextLabel: string;
  /** Opens the previous entry. Undefined if there is none. */
  onPressPrevious?: () => void;
  onPressNext?: () => void;
  /** Whether another entry is being loaded. */
  isWaiting?: boolean;
}

/** Shows which entry of a history is open, with buttons for its neighbors. */
export function RivuzeDatePager(props: RivuzeDatePagerProps) {
  return (
    <View style={styles.row}>
      <RivuzeText aria-live="polite" numberOfLines={1} testID="shownDate" style={styles.date}>
        {props.date}
      </RivuzeText>
      <RivuzeStaticSizeLoadingSpinner
        visible={props.isWaiting === true}
        size={rivuzeSpacing.medium}
      />
      <RivuzeSmallImageButton
        testID="previousSelectorButtonID"
        imageSource={backArrow}
        accessibilityLabel={props.previousLabel}
        disabled={!props.onPressPrevious}
        onPress={props.onPressPrevious}
      />
      <RivuzeSmallImageButton
        testID="nextSelectorButtonID"
        imageSource={forwardArrow}
        accessibilityLabel={props.nextLabel}
        disabled={!props.onPressNext}
        onPress={props.onPressNext}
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
