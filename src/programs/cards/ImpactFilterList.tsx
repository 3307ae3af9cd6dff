import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import type { FilterParam } from '#programs/base';
import { extendsBaseProps } from '#ui/base';
import { capitalizeOnlyFirstLetter, inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
} from '#ui/tokens';

interface LabsFilterButtonProps {
  title: string;
  /** The filter that the chip stands for. */
  id: FilterParam;
  selected: boolean;
  onPress: (id: FilterParam) => void;
}

const HEIGHT = rivuzeSpacing.large;
const SLOP = { top: (minTouchSize - HEIGHT) / 2, bottom: (minTouchSize - HEIGHT) / 2 };

function LabsFilterButton({ title, id, selected, onPress }: LabsFilterButtonProps) {
  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'button', testID: 'LabFilterButton' })}
      accessibilityState={{ selected }}
      aria-pressed={selected}
      hitSlop={SLOP}
      onPress={() => onPress(id)}
      style={[styles.place, selected && styles.selectedPlace]}
    >
      <View style={[styles.chip, selected && styles.selectedChip]}>
        <RivuzeText style={[styles.text, selected && styles.selectedText]}>
          {inCapitals(capitalizeOnlyFirstLetter(title))}
        </RivuzeText>
      </View>
    </Pressable>
  );
}

interface ImpactFilterListProps {
  impactFilters: readonly (FilterParam & { text: string; selected: boolean })[];
  onFilterPress: (filter: FilterParam) => void;
}

/** Chips to choose from. The parent decides which are selected. */
export const ImpactFilterList = ({ impactFilters, onFilterPress }: ImpactFilterListProps) => (
  <ScrollView
    horizontal
    scrollsToTop={false}
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.chips}
  >
    {impactFilters.map(({ type, value, text, selected }) => (
      <LabsFilterButton
        key={`${type}:${value}`}
        title={text}
        id={{ type, value }}
        selected={selected}
        onPress={onFilterPress}
      />
    ))}
  </ScrollView>
);

const regular = {
  place: { height: HEIGHT, padding: 1, borderRadius: cornerRadius },
  selectedPlace: { backgroundColor: rivuzeColorsV2.core200 },
  chip: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.coreNull,
  },
  selectedChip: {
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  text: { ...rivuzeFontsV2.filterButtonSmall, color: rivuzeColorsV2.brand600 },
  selectedText: { color: rivuzeColorsV2.coreDark },
} as const;

const lite = {
  place: { height: HEIGHT },
  selectedPlace: {},
  chip: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: HEIGHT / 2,
  },
  selectedChip: { backgroundColor: rivuzeColorsV2.coreDark },
  text: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.brand600 },
  selectedText: { color: rivuzeColorsV2.coreWhite },
} as const;

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  chips: { gap: rivuzeSpacing.small, paddingHorizontal: rivuzeSpacing.medium },
  ...selectForMireoLite(lite, regular),
});
