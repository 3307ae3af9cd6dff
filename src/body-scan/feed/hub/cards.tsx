import type { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconBodyActive, RivuzeDomainHubCard, RivuzeDomainHubCardFtue } from '#home/cards';
import { Gender } from '#platform/health-data';
import {
  createNumberLockupFormatPropsPercentage,
  createNumberLockupFormatPropsWeight,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { formatDay, kilogramsToPounds } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { RivuzeProfile } from '../../common';
import { ScanReminderDayOfFemale, ScanReminderDayOfMale } from '../../pictures';
import { useVisibility } from '../../results/body/useVisibility';
import { vbcLocalization } from '../../strings';
import { navigateToVbcFromHomePage } from '../navigateToVbcFromHomePage';

const PICTURE_WIDTH = 174;

const CARD = {
  header: vbcLocalization('vbc_domain_page_header'),
  headerIcon: IconBodyActive,
  onPress: navigateToVbcFromHomePage,
};

interface ReturningUserBodyDomainHubCardProps {
  bodyFatPercent: number;
  weightKg: number;
  scanDate: DateTime;
}

export function ReturningUserBodyDomainHubCard(props: ReturningUserBodyDomainHubCardProps) {
  const { bodyFatPercent, weightKg, scanDate } = props;
  const { showMeasurements } = useVisibility();

  return (
    <RivuzeDomainHubCard {...CARD} testID="ReturningUserBodyDomainHubCard">
      <View style={styles.column}>
        {showMeasurements && (
          <Figure label={vbcLocalization('vbc_body_fat_title')}>
            <RivuzeNumberLockup
              {...createNumberLockupFormatPropsPercentage(bodyFatPercent, 1)}
              size="huge"
            />
          </Figure>
        )}
        <View style={styles.row}>
          <Figure label={vbcLocalization('vbc_body_score_detail_page_last_scan')}>
            <RivuzeText style={styles.day}>{formatDay(scanDate)}</RivuzeText>
          </Figure>
          {showMeasurements && (
            // This is the scan's weight, as the person may have entered another one since.
            <Figure label={vbcLocalization('vbc_hub_scan_weight')}>
              <RivuzeNumberLockup
                {...createNumberLockupFormatPropsWeight(kilogramsToPounds(weightKg), 'imperial')}
                size="base"
              />
            </Figure>
          )}
        </View>
      </View>
    </RivuzeDomainHubCard>
  );
}

const Figure = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <RivuzeText style={styles.label}>{label}</RivuzeText>
    {children}
  </View>
);

export function FirstTimeUserBodyDomainHubCard({ profile }: { profile?: RivuzeProfile }) {
  const Person = profile?.gender === Gender.Male ? ScanReminderDayOfMale : ScanReminderDayOfFemale;

  return (
    <RivuzeDomainHubCardFtue
      {...CARD}
      testID="FirstTimeUserBodyDomainHubCard"
      ftueImage={<Person width={PICTURE_WIDTH} />}
      message={vbcLocalization('vbc_hub_first_scan')}
      ctaText={vbcLocalization('feed_ftue_cta')}
    />
  );
}

export function ErrorStateBodyDomainHubCard() {
  return (
    <RivuzeDomainHubCard {...CARD} testID="ErrorStateBodyDomainHubCard">
      <RivuzeText style={styles.message}>{vbcLocalization('vbc_hub_error')}</RivuzeText>
    </RivuzeDomainHubCard>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base },
  row: {
    flexDirection: 'row',
    // Wraps the date of another year on a narrow phone.
    flexWrap: 'wrap',
    rowGap: rivuzeSpacing.base,
    columnGap: rivuzeSpacing.xl,
  },
  label: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  day: { ...rivuzeFontsV2.numberBase, color: rivuzeColorsV2.baseText },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
