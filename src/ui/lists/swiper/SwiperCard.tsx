import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeCard } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

export interface SwiperCardLook {
  /** For the white card, which has no padding of its own. All are as high as the highest. */
  cardStyle?: StyleProp<ViewStyle>;
  /** For what holds a card and its bottom text. */
  cardContainerStyle?: StyleProp<ViewStyle>;
  /** A deeper shadow, for cards on the feed's tint. */
  addCustomCardShadow?: boolean;
}

interface SwiperCardProps extends SwiperCardLook {
  place: ViewStyle;
  /** An empty one keeps its line, so that the card ends where its neighbours do. */
  bottomText?: string;
  children: ReactNode;
}

export function SwiperCard({ place, bottomText, children, ...look }: SwiperCardProps) {
  return (
    <View style={[look.cardContainerStyle, place]}>
      <RivuzeCard style={[styles.card, look.addCustomCardShadow && rivuzeShadowsV2.shadow200]}>
        <View style={[styles.content, look.cardStyle]}>{children}</View>
      </RivuzeCard>
      {bottomText !== undefined && (
        <RivuzeText numberOfLines={1} style={styles.bottomText}>
          {bottomText}
        </RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, padding: 0 },
  // Clipped in here: on the card itself, iOS would clip the shadow too.
  content: { flexGrow: 1, borderRadius: cornerRadius - 1, overflow: 'hidden' },
  bottomText: {
    ...rivuzeFontsV2.small,
    minHeight: rivuzeFontsV2.small.lineHeight,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
