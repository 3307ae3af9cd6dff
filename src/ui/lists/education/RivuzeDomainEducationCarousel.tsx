import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { usePersonChanges } from '#platform/authentication';
import { RivuzeSectionHeaderCarousel } from '#ui/headers';
import { rivuzeSpacing } from '#ui/tokens';

import { DismissButton } from '../DismissButton';
import { getString } from '../strings';
import { RivuzeHorizontalSwiperSection } from '../swiper/RivuzeHorizontalSwiperSection';
import {
  type EducationCardProps,
  RivuzeDomainEducationCarouselCard,
} from './RivuzeDomainEducationCarouselCard';
import { useShouldShowEducationCarousel } from './useShouldShowEducationCarousel';

interface RivuzeDomainEducationCarouselProps {
  /** The carousel's id, under which a dismissal is stored. */
  carouselId: string;
  cardProps: readonly EducationCardProps[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function Carousel({ carouselId, cardProps, style, testID }: RivuzeDomainEducationCarouselProps) {
  const [isShown, storeDismissal] = useShouldShowEducationCarousel(carouselId);
  const [isDismissed, setIsDismissed] = useState(false);
  if (!isShown || isDismissed || cardProps.length === 0) return null;

  function dismiss() {
    setIsDismissed(true);
    storeDismissal();
  }

  const title = getString('education_title');

  return (
    <RivuzeHorizontalSwiperSection
      testID={testID}
      containerCustomStyle={[styles.section, style]}
      headerContent={
        <View style={styles.header}>
          <RivuzeSectionHeaderCarousel title={title} containerStyle={styles.title} />
          <DismissButton title={title} onPress={dismiss} />
        </View>
      }
      data={cardProps}
      renderItemContent={(card) => (
        <RivuzeDomainEducationCarouselCard {...card} onDismiss={dismiss} />
      )}
      enablePaginationDots
      addCustomCardShadow
    />
  );
}

/** Cards that explain a domain, until the person dismisses them for good. */
export const RivuzeDomainEducationCarousel = (props: RivuzeDomainEducationCarouselProps) => (
  <Carousel key={`${usePersonChanges()} ${props.carouselId}`} {...props} />
);

const styles = StyleSheet.create({
  section: { paddingBottom: rivuzeSpacing.base },
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: rivuzeSpacing.outsideGutter },
  title: { flex: 1 },
});
