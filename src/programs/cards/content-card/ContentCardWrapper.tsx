import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import { RivuzeShadow } from '#ui/layout';
import { rivuzeColorsV2 } from '#ui/tokens';

export interface ContentCardWrapperProps {
  /** Whether the card is in a horizontal row instead of a list. */
  isCarousel?: boolean;
  width?: number;
}

const contentCardWrapperStyles = {
  borderRadiusCarousel: 4,
  borderRadiusList: 6,
  /** On Android, the shadow takes up room. These margins keep the card's size. */
  floatingCardAndroid: { marginTop: -1, marginBottom: -5, marginHorizontal: -4 },
} as const;

export const cardRadius = (isCarousel = false) =>
  isCarousel
    ? contentCardWrapperStyles.borderRadiusCarousel
    : contentCardWrapperStyles.borderRadiusList;

/** The white background of a content's card. */
export function ContentCardWrapper({
  isCarousel,
  width,
  children,
}: ContentCardWrapperProps & { children: ReactNode }) {
  const borderRadius = cardRadius(isCarousel);

  return (
    <View>
      <RivuzeShadow
        shadowStyle="shadow200"
        borderRadius={borderRadius}
        style={isAndroid() && contentCardWrapperStyles.floatingCardAndroid}
      >
        <View style={[styles.card, { borderRadius, width }]}>{children}</View>
      </RivuzeShadow>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: rivuzeColorsV2.coreWhite, overflow: 'hidden' },
});
