// Bars where a card's parts will be.

import { StyleSheet, View, type DimensionValue } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeFontsV2 as fonts, rivuzeSpacing } from '#ui/tokens';

import { cardStyles } from '../frame/cardStyles';
import { FeedCardContainer } from '../frame/FeedCardContainer';

/** Makes the skeleton as high as a card with a ring. */
const FIGURES_HEIGHT = 84;
const PICTURE_RATIO = 16 / 9;

function Bar(props: { width: DimensionValue; height: number; isSpoken?: boolean }) {
  const { isSpoken, ...size } = props;
  return (
    <View aria-hidden={!isSpoken}>
      <RivuzeFixedSkeletonLoading loading showImmediately {...size} />
    </View>
  );
}

/** A skeleton for a card with a statement and figures. */
export function RivuzeFeedDataSkeletonLoading({ testID }: { testID?: string }) {
  return (
    <FeedCardContainer testID={testID}>
      <View style={[styles.bars, cardStyles.gutters]}>
        <Bar width="24%" height={fonts.capsTiny.fontSize} isSpoken />
        <Bar width="68%" height={fonts.large.fontSize} />
        <Bar width="100%" height={FIGURES_HEIGHT} />
        <Bar width="36%" height={fonts.capsBase.fontSize} />
      </View>
    </FeedCardContainer>
  );
}

/** A skeleton for a card with a picture. */
export function RivuzeFeedStaticSkeletonLoading({ testID }: { testID?: string }) {
  const { width } = useSafeWindowDimensions();

  return (
    <FeedCardContainer testID={testID}>
      <View style={styles.bars}>
        <View style={cardStyles.gutters}>
          <Bar width="32%" height={fonts.capsTiny.fontSize} isSpoken />
        </View>
        <Bar width="100%" height={Math.round(width / PICTURE_RATIO)} />
        <View style={cardStyles.gutters}>
          <Bar width="36%" height={fonts.capsBase.fontSize} />
        </View>
      </View>
    </FeedCardContainer>
  );
}

const styles = StyleSheet.create({
  bars: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.medium },
});
