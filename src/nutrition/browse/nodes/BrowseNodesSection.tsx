/*
 * Lays out a list of categories as a titled grid of buttons. The list is cut into rows of
 * numberOfColumns, and each node's fields are spread into a BrowseNodeButton along with the shared
 * width and the analytics page id. No fold state is held here: the caller passes isCollapsed and
 * toggleIsCollapsed, and the presence of the toggle decides between a pressable header and a plain
 * heading.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { getButtonWidth, SectionHeader } from '#nutrition/parts';
import { range } from '#platform/utilities';
import { RivuzeCollapseContainer } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { BrowseNode } from './BrowseNode';
import { BrowseNodeButton } from './BrowseNodeButton';

interface BrowseNodesSectionProps {
  title: string;
  numberOfColumns: number;
  /**
   * Names must be unique in the list: they are the React keys of the buttons, and the first name
   * of a row is the key of that row.
   */
  listData: readonly BrowseNode[];
  /** The page that shows the section, for analytics. */
  ingressPageId: string;
  /**
   * Counts as false when left out.
   */
  isCollapsed?: boolean;
  /** Folds or unfolds the section. Without this function, it can't be folded. */
  toggleIsCollapsed?: () => void;
  containerStyleOverride?: StyleProp<ViewStyle>;
  /**
   * Comes after the section's own title style, so it wins where both set a value. A section that
   * can be folded hands it to SectionHeader instead.
   */
  titleStyleOverride?: StyleProp<TextStyle>;
}

/** Categories in rows, all with the same width. */
export function BrowseNodesSection(props: BrowseNodesSectionProps) {
  const { title, numberOfColumns, listData, ingressPageId, toggleIsCollapsed } = props;
  const { isCollapsed = false, containerStyleOverride, titleStyleOverride } = props;
  // Depends on the column count alone, so a button in a last row that isn't full is as wide as
  // those above it.
  const width = getButtonWidth(numberOfColumns);
  // Rounding up keeps a last row that isn't full: 7 nodes in 3 columns give Math.ceil(7 / 3) = 3
  // rows, and the last slice, 6 to 9, stops at the end of the list with one node. An empty list
  // gives no rows. The column count must be above zero, as it is the divisor.
  const rows = range(0, Math.ceil(listData.length / numberOfColumns)).map((row) =>
    listData.slice(row * numberOfColumns, (row + 1) * numberOfColumns),
  );

  return (
    <View style={[styles.section, containerStyleOverride]}>
      {toggleIsCollapsed ? (
        <SectionHeader
          title={title}
          isExpanded={!isCollapsed}
          toggleIsExpanded={toggleIsCollapsed}
          titleStyleOverride={titleStyleOverride}
        />
      ) : (
        <RivuzeText role="heading" aria-level={2} style={[styles.title, titleStyleOverride]}>
          {title}
        </RivuzeText>
      )}
      <RivuzeCollapseContainer
        isCollapsed={isCollapsed}
        isExpandable
        disableSpring
        coverColor={rivuzeColorsV2.core000}
      >
        <View style={styles.grid}>
          {rows.map((row) => (
            <View key={row[0]?.name} style={styles.row}>
              {row.map((node) => (
                <BrowseNodeButton key={node.name} {...node} {...{ width, ingressPageId }} />
              ))}
            </View>
          ))}
        </View>
      </RivuzeCollapseContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.core000,
  },
  title: {
    ...rivuzeFontsV2.h4,
    marginVertical: rivuzeSpacing.base,
    color: rivuzeColorsV2.brand700,
  },
  grid: { gap: rivuzeSpacing.small, paddingBottom: rivuzeSpacing.base },
  row: { flexDirection: 'row', gap: rivuzeSpacing.small },
});
