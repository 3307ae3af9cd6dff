import Trash2 from 'lucide-react-native/icons/trash-2';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { debounceWrapper } from '#platform/utilities';
import type { ListItem as Item } from '#shopping-list/contract';
import { getString } from '#shopping-list/strings';
import { useLastingHandler } from '#ui/base';
import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { ListItem } from './ListItem';
import { SwipeableRow } from './SwipeableRow';
import { SwipeableRowButton } from './SwipeableRowButton';
import type { Swipeable } from './useSwipeableState';

const SWIPEABLE_LIST_ITEM = 'swipeable-grocery-list-item';

const IconDeleteCoreWhite = wrapSvgWithColor(Trash2, rivuzeColorsV2.coreWhite);

/**
 * The handlers must stay the same functions, or each change to the list redraws all of its rows.
 */
export interface ListItemHandlers {
  checkOffItem: (item: Item, isCheckedOff: boolean) => unknown;
  deleteItem: (item: Item) => unknown;
  editItem: (item: Item) => unknown;
  recenterAndSetActiveSwipeable: (row?: Swipeable) => void;
}

interface SwipeableListItemProps extends ListItemHandlers {
  item: Item;
  /** The first row of a section has no line above it. */
  isFirst: boolean;
}

/** A row of the list that can be swiped to the left and deleted. */
export const SwipeableListItem = memo(function SwipeableListItem(props: SwipeableListItemProps) {
  const { item, recenterAndSetActiveSwipeable } = props;
  const testID = `${SWIPEABLE_LIST_ITEM}-${item.id}`;
  const deleteItem = () => void props.deleteItem(item);
  const check = useLastingHandler(() => void props.checkOffItem(item, !item.completed));
  // The second half of a double tap would take the tick back.
  const [checkOnce] = useState(() => debounceWrapper({ function: check }));

  return (
    <>
      {!props.isFirst && <View style={styles.line} />}
      <SwipeableRow
        testID={testID}
        recenterAndSetActiveSwipeable={recenterAndSetActiveSwipeable}
        rightButtons={[
          <SwipeableRowButton
            key="delete"
            testID={testID}
            text={getString('grocery_list_delete_item')}
            icon={IconDeleteCoreWhite}
            onPress={deleteItem}
            recenterAndSetActiveSwipeable={recenterAndSetActiveSwipeable}
          />,
        ]}
      >
        <ListItem
          item={item}
          markedComplete={item.completed}
          onCheck={checkOnce}
          onEdit={() => void props.editItem(item)}
          onDelete={deleteItem}
        />
      </SwipeableRow>
    </>
  );
});

const styles = StyleSheet.create({
  line: {
    height: StyleSheet.hairlineWidth,
    marginLeft: rivuzeSpacing.outsideGutter + rivuzeSpacing.medium + rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.core400,
  },
});
