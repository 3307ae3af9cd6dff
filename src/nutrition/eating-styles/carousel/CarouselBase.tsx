import type { ReactElement } from 'react';
import { FlatList, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { HorizontalSpacer } from '#nutrition/parts';
import { rivuzeSpacing } from '#ui/tokens';

interface CarouselBaseProps<Card> {
  carouselCardProps: readonly Card[];
  renderItem: (card: Card) => ReactElement;
  /**
   * Gives a card's key. It's needed if cards can disappear: without it, a card's key is its place.
   */
  keyExtractor?: (card: Card, index: number) => string;
  styleOverride?: StyleProp<ViewStyle>;
}

const Gap = () => <HorizontalSpacer width={rivuzeSpacing.base} />;

/** A carousel that extends to both edges of the window. */
export const CarouselBase = <Card,>({
  carouselCardProps,
  renderItem,
  keyExtractor,
  styleOverride,
}: CarouselBaseProps<Card>) => (
  <FlatList
    horizontal
    scrollsToTop={false}
    data={carouselCardProps}
    renderItem={({ item }) => renderItem(item)}
    keyExtractor={keyExtractor}
    ItemSeparatorComponent={Gap}
    showsHorizontalScrollIndicator={false}
    style={[styles.list, styleOverride]}
    contentContainerStyle={styles.cards}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginBottom: rivuzeSpacing.small },
  cards: { paddingHorizontal: rivuzeSpacing.medium },
});
