/*
 * Shows the horizontal swiper section as small, medium and large, all fed with the same four
 * cards, so the samples differ only in size, titles and bottom text.
 */
import { StyleSheet } from 'react-native';

import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

const ITEMS = ['1', '2', '3', '4'].map((id) => ({
  id,
  text: 'something',
  bottomText: 'something else',
}));

export default function SwiperDemoPage() {
  // Each section spreads these props first, so a prop written after the spread wins.
  const cards = {
    data: ITEMS,
    // Only the text is read here. The bottomText of an item is used by the medium swiper alone,
    // through renderBottomText.
    renderItemContent: ({ text }: { text: string }) => (
      <RivuzeText style={styles.card}>{text}</RivuzeText>
    ),
  };

  return (
    <RivuzeNavigationScrollingChildPage title="Swipers">
      <RivuzeHorizontalSwiperSection
        {...cards}
        title="Small swiper"
        size="small"
        testID="swiper-demo-1"
      />
      <RivuzeHorizontalSwiperSection
        {...cards}
        title="Medium swiper"
        size="medium"
        testID="swiper-demo-2"
        renderBottomText={({ bottomText }) => bottomText}
      />
      <RivuzeHorizontalSwiperSection
        {...cards}
        title="Large swiper"
        size="large"
        testID="swiper-demo-3"
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: rivuzeSpacing.xl, textAlign: 'center' },
});
