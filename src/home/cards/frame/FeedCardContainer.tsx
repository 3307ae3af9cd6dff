import type { ReactNode } from 'react';
import { Pressable, View, type ColorValue } from 'react-native';

import type { AnalyticsMetadata } from '#home/contract';
import { asButton, createTestIDProp, PressableSurface } from '#ui/base';
import { rivuzeColorsV2, rivuzeDurations } from '#ui/tokens';

import { usePressWithImpressionAndAnalytics } from '../impressions/pressHooks';
import { cardStyles } from './cardStyles';
import { RivuzeFeedShadow } from './RivuzeFeedShadow';

export interface FeedCardFrameProps {
  /** The key that the feed gave the card. With a key, presses are logged. */
  cardKey?: string;
  onPress?: () => void;
  /** Called when a finger presses the card. It turns gray, and white again afterwards. */
  onShowUnderlay?: () => void;
  onHideUnderlay?: () => void;
  bgColor?: ColorValue;
  testID?: string;
  children?: ReactNode;
}

export interface FeedCardContainerProps extends FeedCardFrameProps {
  /** Metadata to use instead of what the feed knows of the key. */
  analyticsMetadata?: AnalyticsMetadata;
  /** Says that a part of the content is the screen reader's button. Otherwise the whole card is. */
  hasInnerButton?: boolean;
}

/** The white frame of a card, as wide as the screen, between two shades. */
export function FeedCardContainer(props: FeedCardContainerProps) {
  const { cardKey, analyticsMetadata, bgColor = rivuzeColorsV2.coreWhite, children } = props;
  const onPress = usePressWithImpressionAndAnalytics(props.onPress, cardKey, analyticsMetadata);
  const paper = { backgroundColor: bgColor };
  const Card = props.hasInnerButton ? PressableSurface : Pressable;

  return (
    <RivuzeFeedShadow>
      {onPress ? (
        <Card
          {...createTestIDProp(props.testID)}
          {...(!props.hasInnerButton && asButton)}
          onPress={onPress}
          onPressIn={() => props.onShowUnderlay?.()}
          onPressOut={() => props.onHideUnderlay?.()}
          // Without a delay, every scroll would begin with a flash of the card under the finger.
          unstable_pressDelay={rivuzeDurations.press}
          style={({ pressed }) => [paper, pressed && cardStyles.pressed]}
        >
          {children}
        </Card>
      ) : (
        <View {...createTestIDProp(props.testID)} style={paper}>
          {children}
        </View>
      )}
    </RivuzeFeedShadow>
  );
}
