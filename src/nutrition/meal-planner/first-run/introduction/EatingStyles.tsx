import { StyleSheet, View } from 'react-native';

import type { EatingStyle } from '#nutrition/base';
import {
  CarouselBase,
  CarouselTitle,
  EATING_STYLE_DATA,
  EatingStyleCarouselCard,
} from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';
import { rivuzeSpacing } from '#ui/tokens';

/** The eating styles, which lead to a menu without questions. */
export const EatingStyles = ({ onPress }: { onPress: (eatingStyle: EatingStyle) => void }) => (
  <View>
    <CarouselTitle title={getString('ftue_eating_styles_title')} styleOverride={styles.title} />
    <CarouselBase
      carouselCardProps={EATING_STYLE_DATA}
      keyExtractor={({ eatingStyle }) => eatingStyle}
      renderItem={(card) => <EatingStyleCarouselCard {...card} onPress={onPress} />}
    />
  </View>
);

const styles = StyleSheet.create({
  title: { marginHorizontal: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.base },
});
