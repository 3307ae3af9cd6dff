import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { NutritionImage } from '#nutrition/parts';

const MENU_ITEM_MIN_IMAGE_WIDTH = 72;
/** The width that remains for the item's text, including the page's margins. */
const MENU_ITEM_DEFAULT_TEXT_AREA_WIDTH = 303;
const ASPECT_RATIO_DEFAULT = 16 / 9;

/** The width of the picture. It grows with the window, up to a ratio of 16 to 9. */
export function calculateImageWidth(height: number, windowWidth: number): number {
  const available = windowWidth - MENU_ITEM_DEFAULT_TEXT_AREA_WIDTH;
  if (available < MENU_ITEM_MIN_IMAGE_WIDTH) return MENU_ITEM_MIN_IMAGE_WIDTH;
  return Math.min(available, Math.floor(height * ASPECT_RATIO_DEFAULT));
}

interface MenuItemImageProps {
  height: number;
  windowWidth: number;
  cardImageUrl: string;
  styleOverride?: StyleProp<ViewStyle>;
}

export function MenuItemImage(props: MenuItemImageProps) {
  const { height, windowWidth, cardImageUrl } = props;
  const width = calculateImageWidth(height, windowWidth);

  return (
    // A missing picture keeps its place.
    <View style={[styles.box, { width, height }, props.styleOverride]}>
      {/* Drawings aren't cropped automatically: in a narrow box they would have bars. */}
      <NutritionImage
        {...{ height, cardImageUrl }}
        width={Math.floor(height * ASPECT_RATIO_DEFAULT)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', overflow: 'hidden' } });
