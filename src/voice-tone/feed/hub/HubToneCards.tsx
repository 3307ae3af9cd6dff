import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconVbmActive, RivuzeDomainHubCard, RivuzeDomainHubMetric } from '#home/cards';
import { RivuzeNumberLockup } from '#ui/numbers';
import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  getDarkPEBinColor,
  getPEBinEmoji,
  neutralPEBin,
  type PEBinPercentageDistribution,
} from '../../data/records';
import { getTodaysSessions as useTodaysSessions, useToneDomainHubData } from '../../data/summaries';
import { getHistogramData, LabeledEmotionHistogram } from '../../parts';
import { vbmL10n } from '../../strings';
import { onToneIngressFromHub } from '../ingress';
import { getMicIcon, useMicStatus } from './micStatus';

const { getString } = vbmL10n;

const TYPE = 'WITHOUT_NEUTRAL';
const ALL = 100;
const EMOJI_SIZE = 24;
const NeutralEmoji = getPEBinEmoji(neutralPEBin);

interface HubToneCardFooterContentProps {
  /** The number of moments. Undefined until it's known. */
  count: number | undefined;
  testId: string;
  descriptor?: string;
  descriptorPeBin?: number;
  withAccessory: boolean;
}

function HubToneCardFooterContent(props: HubToneCardFooterContentProps) {
  const { count, testId, descriptor, descriptorPeBin = 0, withAccessory } = props;
  return (
    <View style={styles.row}>
      <RivuzeDomainHubMetric
        testID={testId}
        label={getString(
          withAccessory
            ? 'vbm_domain_hub_card_notable_moments'
            : 'vbm_domain_hub_card_conversations',
        )}
        data={{ value: count, unit: 'NONE' }}
        style={withAccessory ? styles.moments : styles.conversations}
      />
      <RivuzeDomainHubMetric
        label={getString('vbm_domain_hub_card_most_recent_text')}
        textData={
          <RivuzeText
            numberOfLines={1}
            style={[
              styles.descriptor,
              !!descriptor && { color: getDarkPEBinColor(descriptorPeBin) },
            ]}
          >
            {descriptor ?? getString('vbm_domain_hub_card_most_recent_empty_state_value')}
          </RivuzeText>
        }
        style={styles.recent}
      />
    </View>
  );
}

/** The footer for a day with only neutral speech, which has no other figures. */
function FullNeutralFooter() {
  return (
    <View style={[styles.row, styles.neutral]}>
      {NeutralEmoji && <NeutralEmoji width={EMOJI_SIZE} height={EMOJI_SIZE} />}
      <RivuzeNumberLockup
        size="medium"
        valueUnitPairs={[
          {
            value: String(ALL),
            unit: platformLocalization.getString('rivuze_number_lockup_unit_percent'),
          },
        ]}
      />
      <RivuzeText style={rivuzeFontsV2.capsSmall}>
        {getString('vbm_domain_hub_card_neutral')}
      </RivuzeText>
    </View>
  );
}

interface HubToneCardProps {
  histogramData: PEBinPercentageDistribution | undefined;
  headerRightIcon?: ReactNode;
  children: ReactNode;
}

function HubToneCard({ histogramData, headerRightIcon, children }: HubToneCardProps) {
  return (
    <RivuzeDomainHubCard
      testID="hub_tone_card_with_accessory"
      header={getString('vbm_domain_name')}
      headerIcon={IconVbmActive}
      headerRightIcon={headerRightIcon}
      onPress={onToneIngressFromHub}
    >
      <View style={styles.column}>
        <LabeledEmotionHistogram type={TYPE} histogramData={histogramData} />
        {histogramData?.[neutralPEBin] === ALL ? <FullNeutralFooter /> : children}
      </View>
    </RivuzeDomainHubCard>
  );
}

/** Today's card for people whose band listens. */
export function HubToneCardWithAccessory() {
  const day = useToneDomainHubData();
  const moments = day && (day.notableMoments ?? []);
  const latest = moments?.at(-1);
  return (
    <HubToneCard
      histogramData={day && getHistogramData(TYPE, day.binMapping)}
      headerRightIcon={getMicIcon(useMicStatus())}
    >
      <HubToneCardFooterContent
        withAccessory
        testId="notable_moments_hub_metric_test_id"
        count={moments?.length}
        descriptor={latest?.notableDescriptors[0]}
        descriptorPeBin={latest?.segmentPEBin}
      />
    </HubToneCard>
  );
}

/** Today's card for people who only record with the phone. */
export function HubToneCardWithoutAccessory() {
  const day = useToneDomainHubData();
  const sessions = useTodaysSessions();
  const latest = sessions?.at(-1);
  return (
    <HubToneCard histogramData={day && getHistogramData(TYPE, day.binMapping)}>
      <HubToneCardFooterContent
        withAccessory={false}
        testId="conversations_count_hub_metric_test_id"
        count={sessions?.length}
        descriptor={latest?.descriptors[0]}
        descriptorPeBin={latest?.peBin}
      />
    </HubToneCard>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-around' },
  neutral: { alignItems: 'center', justifyContent: 'center', gap: rivuzeSpacing.small },
  moments: { width: 84, minHeight: 50 },
  conversations: { width: 100, minHeight: 50 },
  recent: { width: 124, minHeight: 50 },
  /** The word is as high as the figure beside it. */
  descriptor: {
    ...rivuzeFontsV2.serifBase,
    lineHeight: rivuzeFontsV2.numberBase.lineHeight,
    color: rivuzeColorsV2.core800,
  },
});
