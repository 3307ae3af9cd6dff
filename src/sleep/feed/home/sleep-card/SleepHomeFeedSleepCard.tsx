import { StyleSheet, View } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import { getMetricUnitLockupProps, IconSleepActive, RivuzeFeedCard } from '#home/cards';
import { printRelativeTime } from '#platform/relative-time';
import { CardColorProvider, RivuzeNumberLockup, useCardColor } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SleepDaySummaryData } from '../../../data/summary';
import { sleepDomainLogEvent } from '../../../landing/figures';
import { sleepLocalization } from '../../../strings';
import { openSleepPage } from '../../openSleepPage';
import { SleepHomeFeedSleepCardCircle } from '../../score/SleepHomeFeedSleepCardCircle';
import { selectTitle } from '../../selectTitle';
import { useSleepHomeFeedData, type SleepHomeFeedData } from '../../useSleepHomeFeedData';
import { homeFeedMetricsRecorder } from '../metrics';
import { useSleepHomeFeedSleepCardMetrics } from './useSleepHomeFeedSleepCardMetrics';

const { getString } = sleepLocalization;

const CIRCLE_SIZE = 96;

const FIGURES = [
  ['SleepDuration', 'home_feed_card_time_asleep'],
  ['WakeAfterSleepOnsetDuration', 'home_feed_card_time_awake'],
] as const;

function open() {
  homeFeedMetricsRecorder.recordCounter('sleepCardClicked', 'Count', 1);
  void sleepDomainLogEvent('home_feed_sleep_card_click');
  openSleepPage('feed');
}

function Figures({ day }: { day: SleepDaySummaryData | null }) {
  return (
    <View style={styles.figures}>
      {FIGURES.map(([name, label]) => (
        <View key={name}>
          <RivuzeNumberLockup
            size="base"
            {...getMetricUnitLockupProps({
              value: valueOf(day?.biometrics[name])?.value?.value,
              unit: 'DURATION',
            })}
          />
          <RivuzeText style={styles.label}>{getString(label)}</RivuzeText>
        </View>
      ))}
    </View>
  );
}

function SleepCard({ data, cardKey }: { data: SleepHomeFeedData; cardKey: string }) {
  const { setColorContext } = useCardColor();
  useSleepHomeFeedSleepCardMetrics(data);

  return (
    <RivuzeFeedCard
      testID="feed-card"
      cardKey={cardKey}
      header={getString('home_feed_card_header_title')}
      headerIcon={IconSleepActive}
      rightHeaderText={getString('sleep_landing_last_night')}
      title={getString(selectTitle(data))}
      columnConfig="4-2-Col"
      rightColumn={
        <View style={styles.circle}>
          <SleepHomeFeedSleepCardCircle {...data.circle} />
        </View>
      }
      footer={getString('home_feed_card_footer')}
      accessibilityLabel={getString('home_feed_card_footer_accessibility_link')}
      hideFooterOverflow
      onPress={open}
      onShowUnderlay={() => setColorContext('TRANSPARENT')}
      onHideUnderlay={() => setColorContext('WHITE')}
    >
      <Figures day={data.day} />
    </RivuzeFeedCard>
  );
}

/** Last night, from when it's worked out until the next midnight. */
export function SleepHomeFeedSleepCard({ cardKey }: { cardKey: string }) {
  const data = useSleepHomeFeedData();

  return (
    // A new day begins with a fresh card.
    <CardColorProvider key={`Sleep-${printRelativeTime(data.relativeTime)}`}>
      <SleepCard data={data} cardKey={cardKey} />
    </CardColorProvider>
  );
}

const styles = StyleSheet.create({
  circle: { width: CIRCLE_SIZE },
  figures: { flexDirection: 'row', gap: rivuzeSpacing.medium },
  label: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText },
});
