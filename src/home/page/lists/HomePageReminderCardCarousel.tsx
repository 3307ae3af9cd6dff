import { StyleSheet } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { HomepageHorizontalSwiper } from './HomepageHorizontalSwiper';
import type { ListItem } from './ListItem';
import { ListItemCard } from './ListItemCard';

const drawItem = (item: ListItem, index: number) => <ListItemCard item={item} position={index} />;

export function HomePageReminderCardCarousel({ data }: { data?: readonly ListItem[] }) {
  if (!data?.length) return null;

  return (
    <HomepageHorizontalSwiper
      testID="reminder-carousel"
      title={getString('reminder_carousel_title')}
      titleContainerStyle={data.length > 1 ? styles.aboveSeveral : styles.aboveOne}
      data={data}
      renderItemContent={drawItem}
      size="reminder"
      enableSnap
      enableMomentum
      enablePaginationDots
      addCustomCardShadow
    />
  );
}

const styles = StyleSheet.create({
  aboveSeveral: { paddingBottom: rivuzeSpacing.base },
  aboveOne: { paddingBottom: rivuzeSpacing.small },
});
