import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import {
  IconSleepActive,
  RivuzeDomainHubCard,
  RivuzeDomainHubMetric,
  useIsOutOfSight,
} from '#home/cards';
import { createMetrics } from '#platform/metrics';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepDomainLogEvent } from '../../landing/figures';
import { sleepLocalization } from '../../strings';
import { openSleepPage } from '../openSleepPage';
import { SleepHomeFeedSleepCardCircle } from '../score/SleepHomeFeedSleepCardCircle';
import { selectTitle } from '../selectTitle';
import { useSleepHomeFeedData, type SleepHomeFeedData } from '../useSleepHomeFeedData';

const { getString } = sleepLocalization;

const FIGURES = [
  ['SleepDuration', 'home_feed_pinned_biometric_sleep_duration'],
  ['SleepOnsetLatency', 'home_feed_pinned_biometric_sleep_onset_latency'],
  ['WakeAfterSleepOnsetDuration', 'home_feed_pinned_biometric_wake_after_sleep_onset_duration'],
] as const;

const domainHubMetricsRecorder = createMetrics({
  serviceName: 'SleepDomainHub',
  metrics: { ingressSleepPage: ['Count'] },
});

/** Records an ingress each time that the card comes up. */
function useRecordIngress() {
  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    if (isOutOfSight) return;
    domainHubMetricsRecorder.recordCounter('ingressSleepPage', 'Count', 1);
    void sleepDomainLogEvent('domain_hub_ingress_sleep_page', { sourceUI: 'DomainHub' });
  }, [isOutOfSight]);
}

interface ColumnLayoutProps {
  leftContent: ReactNode;
  rightContent: ReactNode;
}

function SleepDomainHubCarouselCardColumnLayout({ leftContent, rightContent }: ColumnLayoutProps) {
  return (
    <View style={styles.columns}>
      <View style={styles.wide}>{leftContent}</View>
      <View style={styles.narrow}>{rightContent}</View>
    </View>
  );
}

function Figures({ day }: Pick<SleepHomeFeedData, 'day'>) {
  return (
    <View style={styles.figures}>
      {FIGURES.map(([name, label]) => {
        const value = valueOf(day?.biometrics[name])?.value?.value;
        const data = { value, unit: 'DURATION' } as const;
        return <RivuzeDomainHubMetric key={name} label={getString(label)} data={data} />;
      })}
    </View>
  );
}

/** Last night, as on the home page. Without a night, the card says how to get one. */
export function SleepDomainHubCarouselCard({ hasBand }: { hasBand: boolean }) {
  const data = useSleepHomeFeedData();
  const { day, isComputing } = data;
  const isWithoutNight = day?.hasSummaryResponseData === false && !isComputing;
  useRecordIngress();

  return (
    <RivuzeDomainHubCard
      testID="card"
      header={getString('sleep_domain_hub_ingress_title')}
      headerIcon={IconSleepActive}
      onPress={() => openSleepPage('hub')}
    >
      <SleepDomainHubCarouselCardColumnLayout
        leftContent={
          <RivuzeText style={styles.statement}>{getString(selectTitle(data))}</RivuzeText>
        }
        rightContent={<SleepHomeFeedSleepCardCircle {...data.circle} />}
      />
      {isWithoutNight ? (
        <RivuzeText style={styles.hint}>
          {getString(`sleep_domain_hub_card_no_night_${hasBand ? 'band' : 'bedside'}`)}
        </RivuzeText>
      ) : (
        <Figures day={day} />
      )}
    </RivuzeDomainHubCard>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  wide: { flex: 2 },
  narrow: { flex: 1 },
  statement: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  hint: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  figures: { flexDirection: 'row', justifyContent: 'space-around' },
});
