import { StyleSheet } from 'react-native';

import { labPlatformDynamicLogEvent, type FilterButtonItem } from '#programs/base';
import { RivuzeSelectableButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import type { FilterPlace, OnFilterPress } from './selection';

interface FilterButtonProps extends FilterButtonItem, FilterPlace {
  category: string;
  onPress: OnFilterPress;
}

/** One value to filter by. */
export function FilterButton(props: FilterButtonProps) {
  const { id, displayLabel, selected, disabled, category, domainName, onPress } = props;

  function press() {
    void labPlatformDynamicLogEvent('INTERACTION', {
      objectName: 'filter-button-tap',
      eventAction: selected ? 'UNSELECT' : 'SELECT',
      objectType: 'BUTTON',
      objectValue: displayLabel,
      domainName,
    });
    onPress(category, id, !selected);
  }

  return (
    <RivuzeSelectableButton
      testID="filter-button"
      title={displayLabel}
      numberOfLines={1}
      selected={selected}
      disabled={disabled}
      onPress={press}
      buttonForegroundStyle={styles.narrow}
    />
  );
}

const styles = StyleSheet.create({
  // Three of these buttons are side by side.
  narrow: { paddingLeft: rivuzeSpacing.small, paddingRight: rivuzeSpacing.small },
});
