import { StyleSheet, View } from 'react-native';

import { SectionHeader } from '#nutrition/parts';
import type { CategorizedListItems } from '#shopping-list';
import type { ListItem } from '#shopping-list/contract';
import { COMPLETED, localIdOf, OTHER } from '#shopping-list/sdk';
import type { ScrollingPageListItem } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { type ListItemHandlers, SwipeableListItem } from './SwipeableListItem';

interface GroceryListSectionProps {
  /** The category's name. */
  title: string;
  data: readonly ListItem[];
  isCollapsed: boolean;
  toggleIsCollapsed: () => void;
  testID: string;
}

function GroceryListSectionHeader(
  props: Omit<GroceryListSectionProps, 'data'> & { count: number },
) {
  const { title, count, isCollapsed, toggleIsCollapsed, testID } = props;

  return (
    <View testID={`${testID}-header`} style={styles.header}>
      <SectionHeader
        title={title}
        titleSuffix={title === COMPLETED ? `(${count})` : undefined}
        isExpanded={!isCollapsed}
        toggleIsExpanded={toggleIsCollapsed}
        containerStyleOverride={styles.gutters}
      />
    </View>
  );
}

/**
 * One category: its header, and while it's open its items. They are entries of the page and no
 * component of their own, so that of a long list only what is on the screen is drawn.
 */
export function getSectionEntries(
  { data, ...section }: GroceryListSectionProps,
  handlers: ListItemHandlers,
): ScrollingPageListItem[] {
  if (data.length === 0) return [];

  const header: ScrollingPageListItem = {
    key: `section-${section.title}`,
    component: GroceryListSectionHeader,
    data: { ...section, count: data.length },
  };
  if (section.isCollapsed) return [header];
  return [
    header,
    ...data.map((item, index) => ({
      key: localIdOf(item),
      component: SwipeableListItem,
      data: { item, isFirst: index === 0, ...handlers },
    })),
  ];
}

const LAST = [OTHER, COMPLETED];

/** The categories in their order, but with "Other" and "Completed" at the end. */
export const getSections = (list: CategorizedListItems | undefined) =>
  Array.from(list?.categorizedItems ?? []).toSorted(
    ([a], [b]) => LAST.indexOf(a) - LAST.indexOf(b),
  );

const styles = StyleSheet.create({
  header: { paddingTop: rivuzeSpacing.small },
  gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter },
});
