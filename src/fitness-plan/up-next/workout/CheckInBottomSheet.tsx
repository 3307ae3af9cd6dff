import { StyleSheet, View } from 'react-native';

import { DataIcon, GoalIcon, IconMobilityDark, PhotoCheckIn } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const POINTS = [
  ['check_in_bottom_sheet_first_label', GoalIcon],
  ['check_in_bottom_sheet_second_label', DataIcon],
  ['check_in_bottom_sheet_third_label', IconMobilityDark],
] as const;

interface CheckInBottomSheetProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

/** Explains what a check-in is. */
export function CheckInBottomSheet({ isVisible, setVisible }: CheckInBottomSheetProps) {
  const { width } = useSafeWindowDimensions();
  const close = () => setVisible(false);

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={close}
      accessibilityLabel={getString('check_in_bottom_sheet_title')}
      contentContainerStyleOverride={styles.sheet}
    >
      <View style={styles.picture}>
        <PhotoCheckIn
          testID="check-in-label-picture"
          width={width}
          height={PICTURE_HEIGHT}
          preserveAspectRatio="xMidYMid slice"
        />
      </View>
      <View style={styles.words}>
        <RivuzeText role="heading" style={styles.title}>
          {getString('check_in_bottom_sheet_title')}
        </RivuzeText>
        <RivuzeText>{getString('check_in_bottom_sheet_explanation')}</RivuzeText>
        {POINTS.map(([key, Icon]) => (
          <View key={key} style={styles.point}>
            <Icon width={ICON_SIZE} height={ICON_SIZE} />
            <RivuzeText style={styles.pointText}>{getString(key)}</RivuzeText>
          </View>
        ))}
        <RivuzeDefaultButton
          testID="check-in-bottom-sheet"
          style="primary"
          title={getString('check_in_bottom_sheet_button_text')}
          onPress={close}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

const PICTURE_HEIGHT = 217;
const ICON_SIZE = rivuzeSpacing.medium;

const styles = StyleSheet.create({
  // The sheet has no padding, so that the picture reaches its edges.
  sheet: { padding: 0 },
  picture: { height: PICTURE_HEIGHT, alignItems: 'center', overflow: 'hidden' },
  words: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  point: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  pointText: { flex: 1 },
});
