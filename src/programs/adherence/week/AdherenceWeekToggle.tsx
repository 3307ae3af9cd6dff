import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { getString } from '#programs/base';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow as BackArrow, forwardArrow as ForwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface AdherenceWeekToggleProps {
  /** The week's number, counted from 1. */
  weekNumber: number;
  /** A text after the number with the total of weeks. */
  weekDescription: string;
  onPressPrevWeek: () => void;
  onPressNextWeek: () => void;
  isPrevWeekButtonDisabled: boolean;
  isNextWeekButtonDisabled: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const ARROW = { width: 12, height: 12 };

/** Shows "Week 2 / 4", with buttons to the other weeks. */
export function AdherenceWeekToggle(props: AdherenceWeekToggleProps) {
  return (
    <View testID="AdherenceWeekSwitcher" style={[styles.row, props.containerStyle]}>
      <RivuzeSmallImageButton
        testID="AdherenceLastWeekButton"
        accessibilityLabel={getString('ridez_adherence_accessibility_prev_week')}
        disabled={props.isPrevWeekButtonDisabled}
        onPress={props.onPressPrevWeek}
      >
        <BackArrow {...ARROW} />
      </RivuzeSmallImageButton>
      <RivuzeText aria-live="polite" style={styles.text}>
        {`${getString('ridez_week_label')} ${props.weekNumber} / ${props.weekDescription}`}
      </RivuzeText>
      <RivuzeSmallImageButton
        testID="AdherenceNextWeekButton"
        accessibilityLabel={getString('ridez_adherence_accessibility_next_week')}
        disabled={props.isNextWeekButtonDisabled}
        onPress={props.onPressNextWeek}
      >
        <ForwardArrow {...ARROW} />
      </RivuzeSmallImageButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: {
    ...rivuzeFontsV2.capsSmall,
    width: 150,
    paddingHorizontal: rivuzeSpacing.small,
    color: rivuzeColorsV2.baseText,
    textAlign: 'center',
  },
});
