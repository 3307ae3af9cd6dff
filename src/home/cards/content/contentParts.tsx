// An item's picture and caption, alone in a card or one of several.

import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { SurfaceButton } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CardIcon } from '../CardIcon';
import { cardStyles, HEADER_ICON_SIZE } from '../frame/cardStyles';
import { FooterOverflowButton } from '../frame/FooterOverflowButton';
import type { ContentCardItem } from './ContentCardItem';

/**
 * The size of the right icon, which may be a control to press. The icon beside the facts uses the
 * header's icon size instead.
 */
const CONTROL_SIZE = 24;

/**
 * Neither part needs the key, and the single card can't supply one, as React keeps it back.
 */
type Item = Omit<ContentCardItem, 'key'>;

interface ContentPictureProps {
  item: Item;
  /** The distance of the overlay text from the picture's left edge. */
  inset: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Draws the picture with the overlay text on top. The overlay is held at both sides by the inset,
 * so a long text is cut to one line within the picture.
 */
export function ContentPicture({ item, inset, style }: ContentPictureProps) {
  const { content, overlayText } = item;
  // Without a picture there is nothing to lay the text over, so the overlay text is dropped as
  // well.
  if (!content) return null;

  return (
    <View style={style}>
      {content}
      {!!overlayText && (
        <View style={[styles.overlay, { left: inset, right: inset }]}>
          <RivuzeText numberOfLines={1} style={styles.overlayText}>
            {overlayText}
          </RivuzeText>
        </View>
      )}
    </View>
  );
}

/** A caption inside an area that can be pressed. For screen readers it is the area's button. */
export function ContentCaption({ item, font }: { item: Item; font: StyleProp<TextStyle> }) {
  // Missing and empty facts leave no stray separator: "20 min", undefined and "Easy" become "20
  // min · Easy". With no facts this is an empty string, and the row then shows only if there is a
  // left icon.
  const facts = [item.footerFirstMetadata, item.footerSecondMetadata, item.footerThirdMetadata]
    .filter(Boolean)
    .join(' · ');

  // The right icon and the overflow button are siblings of the words, not children. The right icon
  // may be a control of its own, and it must not end up inside the caption's button.
  return (
    <View style={styles.caption}>
      <SurfaceButton style={styles.words}>
        {!!item.title && (
          <RivuzeText numberOfLines={2} style={font}>
            {item.title}
          </RivuzeText>
        )}
        {Boolean(facts || item.footerLeftIcon) && (
          <View style={styles.facts}>
            <CardIcon icon={item.footerLeftIcon} size={HEADER_ICON_SIZE} />
            <RivuzeText numberOfLines={1} style={[cardStyles.note, styles.shrinking]}>
              {facts}
            </RivuzeText>
          </View>
        )}
      </SurfaceButton>
      <CardIcon icon={item.footerRightIcon} size={CONTROL_SIZE} />
      {item.showFooterOverflow && <FooterOverflowButton onOverFlowPress={item.onPress} />}
    </View>
  );
}

/**
 * The words take the width that is left, which pushes the controls to the right end. The facts may
 * shrink, so a long line is cut instead of pushing past the row.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', bottom: rivuzeSpacing.small, alignItems: 'flex-start' },
  overlayText: {
    ...rivuzeFontsV2.capsTiny,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.tiny,
    borderRadius: rivuzeSpacing.tiny,
    overflow: 'hidden',
    color: rivuzeColorsV2.brandText,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  words: { flex: 1, gap: rivuzeSpacing.tiny },
  facts: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
  shrinking: { flexShrink: 1 },
});
