import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import type { SubtypeSelection } from './aggregates';
import { getLocalizedSubtypeSelection } from './texts';

interface FilterSheetProps {
  subtypeOptions: readonly { subtype: SubtypeSelection; sessionCount: number }[];
  isVisible: boolean;
  selectedSubtypeOption: SubtypeSelection;
  onCloseTouch: () => void;
  /** Creates the press handler of a row. */
  onSelectionChanged: (subtype: SubtypeSelection) => () => void;
}

export function FilterActivitySubtypeBottomSheet(props: FilterSheetProps) {
  return (
    <RivuzeBottomSheet
      visible={props.isVisible}
      onCloseTouch={props.onCloseTouch}
      title={activityLocalization.getString('landing_carousel_filter')}
    >
      {/* On a low phone the sheet scrolls too, and on Android it would take all swipes. */}
      <ScrollView nestedScrollEnabled role="radiogroup" style={styles.list}>
        {props.subtypeOptions.map(({ subtype, sessionCount }) => (
          <Pressable
            key={subtype}
            role="radio"
            aria-checked={subtype === props.selectedSubtypeOption}
            onPress={props.onSelectionChanged(subtype)}
            style={[styles.row, subtype === props.selectedSubtypeOption && styles.selected]}
          >
            <RivuzeText style={styles.name}>{getLocalizedSubtypeSelection(subtype)}</RivuzeText>
            <RivuzeText style={rivuzeFontsV2.numberSmall}>{sessionCount}</RivuzeText>
          </Pressable>
        ))}
      </ScrollView>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 470 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: cornerRadius,
  },
  selected: { backgroundColor: rivuzeColorsV2.brand100 },
  name: { ...rivuzeFontsV2.medium, flex: 1 },
});
