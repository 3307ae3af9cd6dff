import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { asButton, asSurface, createTestIDProp } from '#ui/base';
import { PlayCircle } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { cardStyles } from '../frame/cardStyles';
import { getString } from '../strings';

const MIN_HEIGHT = 96;
const PICTURE_WIDTH = 80;
const PLAY_DISC = 32;
const PLAY_ICON = 16;

export interface RivuzeReminderCardProps {
  titleText?: string;
  bottomText?: string;
  /** The bottom text is a link, not a remark. */
  bottomTextLinkStyle?: boolean;
  onPressCardLeft?: () => void;
  onPressCardRight?: () => void;
  /** A picture in a box that is 80 wide and as high as the card. */
  rightImageAsset?: ReactNode;
  showRightPlayButton?: boolean;
  /** What a screen reader says for the left half. */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * A reminder that fills a card of the reminders' carousel. Its two halves may do different things.
 */
export function RivuzeReminderCard(props: RivuzeReminderCardProps) {
  const { titleText = '', bottomText, onPressCardLeft, onPressCardRight } = props;
  const isRightItsOwn = onPressCardRight !== undefined && onPressCardRight !== onPressCardLeft;
  const rightLabel = props.showRightPlayButton
    ? getString('play', { title: titleText })
    : titleText;

  return (
    <View {...createTestIDProp(props.testID)} style={styles.card}>
      <Pressable
        {...(onPressCardLeft ? asButton : asSurface)}
        accessibilityLabel={props.accessibilityLabel}
        onPress={() => onPressCardLeft?.()}
        style={({ pressed }) => [styles.left, pressed && onPressCardLeft && cardStyles.pressed]}
      >
        <RivuzeText numberOfLines={2} style={styles.title}>
          {titleText}
        </RivuzeText>
        {!!bottomText && (
          <RivuzeText style={props.bottomTextLinkStyle ? cardStyles.link : styles.remark}>
            {bottomText}
          </RivuzeText>
        )}
      </Pressable>
      <Pressable
        {...(isRightItsOwn ? { ...asButton, accessibilityLabel: rightLabel } : asSurface)}
        onPress={() => onPressCardRight?.()}
        style={({ pressed }) => [styles.right, pressed && onPressCardRight && cardStyles.pressed]}
      >
        <View style={styles.picture}>
          {props.rightImageAsset}
          {props.showRightPlayButton && (
            <View style={styles.play}>
              <PlayCircle size={PLAY_DISC} iconSize={PLAY_ICON} />
            </View>
          )}
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', minHeight: MIN_HEIGHT },
  left: {
    flex: 1,
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.insideGutter,
    paddingRight: rivuzeSpacing.small,
  },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.baseText },
  remark: {
    ...rivuzeFontsV2.tiny,
    fontFamily: fontsV2.orlen.italic,
    color: rivuzeColorsV2.secondaryText,
  },
  right: { paddingRight: rivuzeSpacing.small },
  picture: { flexGrow: 1, width: PICTURE_WIDTH, alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute' },
});
