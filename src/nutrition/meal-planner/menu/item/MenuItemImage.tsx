import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { NutritionImage } from '#nutrition/parts';

const MENU_ITEM_MIN_IMAGE_WIDTH = 72;
/** What the item's text keeps, with the margins of the page. */
const MENU_ITEM_DEFAULT_TEXT_AREA_WIDTH = 303;
const ASPECT_RATIO_DEFAULT = 16 / 9;

/** The wider the window, the wider the picture, up to 16 to 9. */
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
    // A picture that is missing keeps its place.
    <View style={[styles.box, { width, height }, props.styleOverride]}>
      {/* A drawing is never cut by itself: in a narrow box it would leave bars. */}
      <NutritionImage
        {...{ height, cardImageUrl }}
        width={Math.floor(height * ASPECT_RATIO_DEFAULT)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', overflow: 'hidden' } });
