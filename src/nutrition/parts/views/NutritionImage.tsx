import { type StyleProp, View, type ViewStyle } from 'react-native';

import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { Log, withoutQuery } from '#platform/utilities';
import { isImageSvg as isAddressOfSvg } from '#programs/base';
import type { Picture } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';

const CARD_IMAGE_TEST_ID = 'card-image';

export const isImageSvg = (source: string | Picture) =>
  typeof source !== 'string' || isAddressOfSvg(source);

interface NutritionImageProps {
  height: number;
  width: number;
  /** The picture's address or a drawing. With "", nothing is drawn. */
  cardImageUrl: string | Picture;
  styleOverride?: StyleProp<ViewStyle>;
}

/** A picture of a recipe, a card or a category. */
export function NutritionImage({
  height,
  width,
  cardImageUrl,
  styleOverride,
}: NutritionImageProps) {
  if (!cardImageUrl) return <View />;

  const isSvg = isImageSvg(cardImageUrl);
  const logFailure = () =>
    Log.error(
      NUTRITION_ERROR_LOG_TAG,
      `Encountered error loading image, cardImageUrl: ${withoutQuery(String(cardImageUrl))}`,
    );
  return (
    <View style={styleOverride}>
      <RivuzeAsset
        type={isSvg ? 'svg' : 'image'}
        src={cardImageUrl}
        width={width}
        height={height}
        testID={CARD_IMAGE_TEST_ID}
        onError={isSvg ? undefined : logFailure}
      />
    </View>
  );
}
