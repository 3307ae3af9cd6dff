import { Pressable, StyleSheet, View } from 'react-native';

import { getString as getProgramsString } from '#programs/base';
import type { BrowseContentKey } from '#programs/data';
import { DownArrowBrand } from '#programs/pictures';
import { extendsBaseProps } from '#ui/base';
import { RivuzePaginationTabs } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from './strings';

const LABELS: Record<BrowseContentKey, string> = {
  PROGRAMS: getString('programs'),
  RECIPES: getString('recipes'),
  WORKOUTS: getString('sessions'),
  SLEEP_SINGLES: getString('sessions'),
  MINDFULNESS_SINGLES: getString('sessions'),
};

const TOGGLE_WIDTH = 220;

interface DomainFilterOptionsProps {
  contentTypes: readonly BrowseContentKey[];
  selectedContentKey: BrowseContentKey;
  onSelect: (contentKey: BrowseContentKey) => void;
  filterCount: number;
  onFilterPress: () => void;
}

/** Shows what kinds of content a domain has, with the button for the filters. */
export function DomainFilterOptions(props: DomainFilterOptionsProps) {
  const { contentTypes, selectedContentKey, onSelect, filterCount, onFilterPress } = props;
  const hasToggle = contentTypes.length > 1;

  return (
    <View style={[styles.bar, !hasToggle && styles.centered]}>
      {hasToggle && (
        <View testID="domain-options-tabs" style={styles.toggle}>
          <RivuzePaginationTabs
            options={contentTypes.map((contentKey) => ({
              title: LABELS[contentKey],
              testID: 'domain-content-type-toggle',
            }))}
            selectedIndex={contentTypes.indexOf(selectedContentKey)}
            onTabSelect={(index) => {
              const contentKey = contentTypes[index];
              if (contentKey) onSelect(contentKey);
            }}
          />
        </View>
      )}
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: getProgramsString('ridez_filter_label'),
          testID: 'filter-bar-button',
        })}
        onPress={onFilterPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <RivuzeText numberOfLines={1} style={styles.label}>
          {filterCount > 0
            ? getProgramsString('ridez_filter_filters_with_count', { count: filterCount })
            : getProgramsString('ridez_filter_label')}
        </RivuzeText>
        <DownArrowBrand />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  centered: { justifyContent: 'center' },
  toggle: { flexShrink: 1, width: TOGGLE_WIDTH },
  button: { flexDirection: 'row', alignItems: 'center', minHeight: minTouchSize },
  pressed: { opacity: disabledOpacity },
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.lightBaseLink },
});
