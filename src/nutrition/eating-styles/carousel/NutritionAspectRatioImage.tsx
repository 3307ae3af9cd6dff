/*
 * Draws a picture at a given width and derives its height from a ratio, so that callers needn't
 * work out the height themselves.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { getImageHeightFromWidth, NutritionImage } from '#nutrition/parts';
import type { Picture } from '#ui/icons';

const nutritionAspectRatioImageTestId = 'aspect-ratio-image-test-id';

interface NutritionAspectRatioImageProps {
  imageWidth: number;
  /** The width of the picture's ratio. By default, the ratio is 16 to 9. */
  aspectRatioWidth?: number;
  /**
   * The height of the picture's ratio. Pass it together with the width, since the two numbers
   * describe one shape.
   */
  aspectRatioHeight?: number;
  /**
   * Handed on unchanged, so both an address and a picture object work.
   */
  imageUrl: string | Picture;
  /**
   * Applies to the view around the picture. The picture's own size follows from the width and the
   * ratio.
   */
  styleOverride?: StyleProp<ViewStyle>;
}

export const NutritionAspectRatioImage = (props: NutritionAspectRatioImageProps) => (
  <View testID={nutritionAspectRatioImageTestId} style={props.styleOverride}>
    <NutritionImage
      width={props.imageWidth}
      height={getImageHeightFromWidth(
        props.imageWidth,
        props.aspectRatioWidth,
        props.aspectRatioHeight,
      )}
      cardImageUrl={props.imageUrl}
    />
  </View>
);
