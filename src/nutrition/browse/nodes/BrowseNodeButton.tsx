/*
 * Draws a category as a button whose look depends on whether it has a picture. A press logs the
 * category's name and the page, and then runs the category's own action. The component keeps no
 * state: its label, width and action come from the caller.
 */
import { Pressable, StyleSheet } from 'react-native';

import { logNutritionAnalyticsEvent } from '#nutrition/base';
import { getBrowseNodeTapEvent, NutritionImage } from '#nutrition/parts';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import type { BrowseNode } from './BrowseNode';

interface BrowseNodeButtonProps extends BrowseNode {
  /**
   * The width is set by the caller, while the height comes from the style of the tile or the pill.
   */
  width: number;
  /** The page that shows the button, for analytics. */
  ingressPageId: string;
}

/** A button for a category: a tile with a picture, or a pill with only words. */
export function BrowseNodeButton(props: BrowseNodeButtonProps) {
  const { name, imageUrl, width } = props;

  function press() {
    // The tap is logged first, so it's handed over even if the action leaves the page or throws.
    logNutritionAnalyticsEvent(getBrowseNodeTapEvent(props.ingressPageId, name));
    props.onButtonPress();
  }

  // An empty `imageUrl` counts as no picture and gives a pill. The `!!` turns it into false, as
  // React Native doesn't accept a bare string outside a text.
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        imageUrl ? styles.tile : styles.pill,
        { width },
        pressed && styles.pressed,
      ]}
    >
      {!!imageUrl && <NutritionImage width={40} height={24} cardImageUrl={imageUrl} />}
      <RivuzeText style={imageUrl ? styles.tileText : styles.pillText}>{name}</RivuzeText>
    </Pressable>
  );
}

/**
 * Both shapes share the border's width but not its colour or radius. A tile is 64 high, of which
 * the borders take 2 and the picture 24, so 38 remain for the gap and the label.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.tiny,
    borderWidth: 1,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { opacity: disabledOpacity },
  tile: { height: 64, borderColor: rivuzeColorsV2.core300, borderRadius: cornerRadius },
  tileText: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.coreDark, textAlign: 'center' },
  pill: {
    height: rivuzeSpacing.huge,
    paddingHorizontal: rivuzeSpacing.small,
    borderColor: rivuzeColorsV2.core400,
    borderRadius: rivuzeSpacing.xxl,
  },
  pillText: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark, textAlign: 'center' },
});
