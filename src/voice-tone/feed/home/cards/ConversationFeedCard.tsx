import { StyleSheet, View } from 'react-native';

import { RivuzeFeedCard } from '#home/cards';
import { useSafeWindowDimensions } from '#ui/base';
import { formatTime } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getDarkPEBinColor } from '../../../data/records';
import {
  getPEBinPercentagesFromSessions,
  MomentCardHeader,
  UnlabeledEmotionHistogram,
} from '../../../parts';
import { onToneIngressFromFeed } from '../../ingress';
import type { ConversationCardData } from '../loadCards';

/** How somebody sounded in one of today's conversations. */
export default function ConversationFeedCard({
  item,
  ...card
}: ConversationCardData & { cardKey: string }) {
  const { width } = useSafeWindowDimensions();
  const [mostly] = item.descriptors;

  return (
    <RivuzeFeedCard
      {...card}
      rightHeaderText={formatTime(item.startTime)}
      onPress={onToneIngressFromFeed}
    >
      <View style={styles.content}>
        {mostly && (
          <MomentCardHeader
            mainDescriptor={mostly}
            descriptorColor={getDarkPEBinColor(item.peBin) ?? ''}
            durationMillis={item.durationMillis}
            numberLockSize="base"
            index={0}
          />
        )}
        <UnlabeledEmotionHistogram
          histogramData={getPEBinPercentagesFromSessions([item])}
          histogramWidth={width - 2 * rivuzeSpacing.outsideGutter}
        />
      </View>
    </RivuzeFeedCard>
  );
}

const styles = StyleSheet.create({ content: { gap: rivuzeSpacing.tiny } });
