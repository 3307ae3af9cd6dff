import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { MealType } from '#nutrition/base';
import { getImageHeightFromWidth } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { getMealTypesAsString } from '../preferences/configuration';
import { NutritionAspectRatioImage } from './NutritionAspectRatioImage';

const IMAGE_BADGE_TEST_ID = 'image-badge-test-id';

interface ImageBadgeProps {
  title: string;
  badgeStyle?: StyleProp<ViewStyle>;
}

/** A badge with a word on a picture. */
const ImageBadge = ({ title, badgeStyle }: ImageBadgeProps) => (
  <View testID={IMAGE_BADGE_TEST_ID} style={[styles.badge, badgeStyle]}>
    <RivuzeText style={styles.badgeText}>{title}</RivuzeText>
  </View>
);

interface CarouselCardImageContainerProps {
  width: number;
  cardImageUrl: string | Picture;
  /** The type of the meal, as a badge on the picture. */
  mealType?: MealType;
  /** Whether to mark the active eating style with a badge, if there's no meal. */
  activeEatingStyle?: boolean;
  styleOverride?: StyleProp<ViewStyle>;
  testID?: string;
}

export function CarouselCardImageContainer({
  width,
  cardImageUrl,
  mealType,
  activeEatingStyle,
  styleOverride,
  testID,
}: CarouselCardImageContainerProps) {
  // A missing picture keeps its place.
  const size = { width, height: getImageHeightFromWidth(width) };

  return (
    <View testID={testID} style={[styles.picture, size, styleOverride]}>
      <NutritionAspectRatioImage imageWidth={width} imageUrl={cardImageUrl} />
      <View style={styles.corner}>
        {mealType ? (
          <ImageBadge title={getMealTypesAsString(mealType)} />
        ) : (
          activeEatingStyle && (
            <ImageBadge title={getString('image_badge_active')} badgeStyle={styles.active} />
          )
        )}
      </View>
    </View>
  );
}

const { tiny, small, base } = rivuzeSpacing;

const styles = StyleSheet.create({
  // Within a border, there's less room than the card's width.
  picture: { maxWidth: '100%', overflow: 'hidden', backgroundColor: rivuzeColorsV2.core100 },
  corner: { position: 'absolute', top: small + tiny, left: base },
  badge: {
    marginBottom: small,
    paddingVertical: tiny,
    paddingHorizontal: base,
    borderRadius: tiny,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  active: { backgroundColor: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650') },
  badgeText: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.coreWhite },
});
