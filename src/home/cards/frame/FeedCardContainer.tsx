import type { ReactNode } from 'react';
import { Pressable, View, type ColorValue } from 'react-native';

import type { AnalyticsMetadata } from '#home/contract';
import { asButton, asSurface, createTestIDProp } from '#ui/base';
import { rivuzeColorsV2, rivuzeDurations } from '#ui/tokens';

import { usePressWithImpressionAndAnalytics } from '../impressions/pressHooks';
import { cardStyles } from './cardStyles';
import { RivuzeFeedShadow } from './RivuzeFeedShadow';

export interface FeedCardFrameProps {
  /** The one that the feed gave the card. With it, a press is logged. */
  cardKey?: string;
  onPress?: () => void;
  /** The card turns grey under a finger, and white again. */
  onShowUnderlay?: () => void;
  onHideUnderlay?: () => void;
  bgColor?: ColorValue;
  testID?: string;
  children?: ReactNode;
}

export interface FeedCardContainerProps extends FeedCardFrameProps {
  /** In the place of what the feed knows of the key. */
  analyticsMetadata?: AnalyticsMetadata;
  /** A part of the content is the screen reader's button. Else the whole card is. */
  hasInnerButton?: boolean;
}

/** White, as wide as the screen, between its two shades. */
export function FeedCardContainer(props: FeedCardContainerProps) {
  const { cardKey, analyticsMetadata, bgColor = rivuzeColorsV2.coreWhite, children } = props;
  const onPress = usePressWithImpressionAndAnalytics(props.onPress, cardKey, analyticsMetadata);
  const paper = { backgroundColor: bgColor };

  return (
    <RivuzeFeedShadow>
      {onPress ? (
        <Pressable
          {...createTestIDProp(props.testID)}
          {...(props.hasInnerButton ? asSurface : asButton)}
          onPress={onPress}
          onPressIn={() => props.onShowUnderlay?.()}
          onPressOut={() => props.onHideUnderlay?.()}
          // Else every scroll would begin with a flash of the card under the finger.
          unstable_pressDelay={rivuzeDurations.press}
          style={({ pressed }) => [paper, pressed && cardStyles.pressed]}
        >
          {children}
        </Pressable>
      ) : (
        <View {...createTestIDProp(props.testID)} style={paper}>
          {children}
        </View>
      )}
    </RivuzeFeedShadow>
  );
}
