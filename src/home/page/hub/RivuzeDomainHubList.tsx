import { StyleSheet } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { HomepageHorizontalSwiper } from '../lists/HomepageHorizontalSwiper';
import type { ListItem } from '../lists/ListItem';
import { ListItemCard } from '../lists/ListItemCard';

const drawItem = (item: ListItem, index: number) => <ListItemCard item={item} position={index} />;

/** The domains' latest figures, side by side. */
export function RivuzeDomainHubList({ data }: { data: readonly ListItem[] }) {
  return (
    <HomepageHorizontalSwiper
      testID="hub-carousel"
      data={data}
      renderItemContent={drawItem}
      size="domain-hub"
      enablePaginationDots
      addCustomCardShadow
      containerCustomStyle={styles.carousel}
    />
  );
}

const styles = StyleSheet.create({ carousel: { paddingTop: rivuzeSpacing.base } });
