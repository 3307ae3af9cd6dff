import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FilterButtons } from '#programs/base';
import { isSmallWindowWidth } from '#ui/base';
import { RivuzeColumnLayout } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import { FilterButton } from './FilterButton';
import {
  getSelectedButtons,
  selectButton,
  type FilterPlace,
  type OnFilterPress,
} from './selection';
import { useOwnCopy } from './useOwnCopy';

interface FilterButtonListProps extends FilterButtons, FilterPlace {
  onPress?: OnFilterPress;
  /** Called after each press with the number of selected filters. */
  updateTitleCount?: (count: number) => void;
}

/**
 * The longest label that fits into one of three columns. The next number is the shortest that needs
 * a whole row.
 */
const SHORT = 6;
const LONG = 9;

function getColumnCount({ buttons, buttonSizeOverride }: FilterButtons): number {
  const longest = buttonSizeOverride
    ? 0
    : Math.max(0, ...buttons.map(({ displayLabel }) => displayLabel.length));
  if (buttonSizeOverride === 'Large' || longest >= LONG) return 1;
  if (buttonSizeOverride === 'Medium' || longest > SHORT) return 2;
  return isSmallWindowWidth() ? 2 : 3;
}

/**
 * Shows buttons in columns of one width. A press shows at once, whatever the parent does with it.
 */
export function FilterButtonList(props: FilterButtonListProps) {
  const { category, pageId, domainName, onPress, updateTitleCount } = props;
  // The number of columns stays while the filters change.
  const [columnCount] = useState(() => getColumnCount(props));
  const [buttons, setButtons] = useOwnCopy(props.buttons, props.buttons);

  const press: OnFilterPress = (_, id, selected) => {
    const changed = selectButton(buttons, id, selected);
    setButtons(changed);
    updateTitleCount?.(getSelectedButtons(changed).length);
    onPress?.(category, id, selected);
  };

  const rows = Array.from({ length: Math.ceil(buttons.length / columnCount) }, (_, row) =>
    Array.from({ length: columnCount }, (_cell, column) => buttons[row * columnCount + column]),
  );

  return (
    <View style={styles.rows}>
      {rows.map((cells, row) => (
        <RivuzeColumnLayout key={row} columnConfig="Full" rowStyleOverride={styles.row}>
          {cells.map((button, column) =>
            button ? (
              <FilterButton
                key={button.id}
                {...button}
                {...{ category, pageId, domainName }}
                onPress={press}
              />
            ) : (
              <View key={`empty-${column}`} />
            ),
          )}
        </RivuzeColumnLayout>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: rivuzeSpacing.small },
  row: { columnGap: rivuzeSpacing.small },
});
