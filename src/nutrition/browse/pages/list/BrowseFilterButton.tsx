import { Pressable, StyleSheet, View } from 'react-native';

import { IconCaretDownBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

const CARET_SIZE = 20;

interface BrowseFilterButtonProps {
  /** The number of recipes. Undefined while it isn't known. */
  numberOfResults?: number;
  numberOfFilters: number;
  onPress: () => void;
}

const describeResults = (count: number) =>
  `${count} ${getString(count === 1 ? 'recipes_browse_result_singular' : 'recipes_browse_results_plural')}`;

/** A bar with the number of recipes and the button for the filters. */
export const BrowseFilterButton = (props: BrowseFilterButtonProps) => {
  const { numberOfResults, numberOfFilters, onPress } = props;
  return (
    <View style={styles.bar}>
      <RivuzeText aria-live="polite" style={styles.results}>
        {numberOfResults !== undefined && describeResults(numberOfResults)}
      </RivuzeText>
      <Pressable
        role="button"
        aria-label={getString('recipes_browse_filters_accessibility_label')}
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.filters}>
          {numberOfFilters > 0
            ? getString('recipes_browse_filters_with_count', { count: String(numberOfFilters) })
            : getString('recipes_browse_filters')}
        </RivuzeText>
        <IconCaretDownBrand650 width={CARET_SIZE} height={CARET_SIZE} />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  results: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    minHeight: minTouchSize,
    // This keeps the bar as high as its words.
    marginVertical: -rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  filters: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.lightBaseLink },
});
