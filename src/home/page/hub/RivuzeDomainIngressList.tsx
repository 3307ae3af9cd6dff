import { FlatList, StyleSheet, View, type ListRenderItem } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  DEFAULT_IMPRESSION_CONFIG,
  useHubIngressListVisibilityAnalyticsRecorder,
} from '../analytics/visibility';
import type { ListItem } from '../lists/ListItem';
import { ListItemCard } from '../lists/ListItemCard';
import { getString } from './strings';

export type HubSection = 'active' | 'inactive';

interface RivuzeDomainIngressListProps {
  listKey: string;
  showInSection: HubSection;
  data: readonly ListItem[];
}

const drawRow: ListRenderItem<ListItem> = ({ item, index }) => (
  <ListItemCard item={item} position={index} />
);

/** A row for each domain. The page scrolls, and this list doesn't. */
export function RivuzeDomainIngressList(props: RivuzeDomainIngressListProps) {
  const { listKey, showInSection, data } = props;
  const onViewableItemsChanged = useHubIngressListVisibilityAnalyticsRecorder(data);

  return (
    <View testID={listKey} style={styles.section}>
      {showInSection === 'inactive' && (
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {getString('domain_hub_inactive_title')}
        </RivuzeText>
      )}
      <FlatList
        data={data}
        renderItem={drawRow}
        initialNumToRender={data.length}
        scrollEnabled={false}
        scrollsToTop={false}
        viewabilityConfig={DEFAULT_IMPRESSION_CONFIG}
        onViewableItemsChanged={onViewableItemsChanged}
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: rivuzeSpacing.small },
  title: {
    ...rivuzeFontsV2.capsSmall,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
  // The padding is inside the list, which would cut off the rows' shadows.
  rows: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingVertical: rivuzeSpacing.small },
});
