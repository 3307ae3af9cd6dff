import { StyleSheet, View } from 'react-native';

import { Gender } from '#platform/health-data';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoAdd } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { ScanReminderDayOfFemale, ScanReminderDayOfMale } from '../../../pictures';
import { openScan } from '../../../results/landing/openScan';
import { vbcLocalization } from '../../../strings';
import { BodyFeedCard } from '../BodyFeedCard';
import type { DueNow } from './fetchTakeScanReminderProps';

const NewScanButton = () => (
  <RivuzeSmallImageButton
    imageSource={IcoAdd}
    accessibilityLabel={vbcLocalization('vbc_body_scan_new')}
    onPress={openScan}
  />
);

export function TakeScanNowReminder({
  personName,
  profile,
  cardKey,
}: DueNow & { cardKey?: string }) {
  const isMale = profile?.gender === Gender.Male;
  const DayOf = isMale ? ScanReminderDayOfMale : ScanReminderDayOfFemale;
  const title = personName
    ? vbcLocalization('feed_take_a_scan_title', { name: personName })
    : vbcLocalization('feed_take_a_scan_title_no_name');

  return (
    <BodyFeedCard
      testID="TakeScanNowReminder"
      cardKey={cardKey}
      columnConfig="5-1-Col"
      leftColumn={<RivuzeText style={styles.title}>{title}</RivuzeText>}
      rightColumn={<NewScanButton />}
      hero={
        <View style={styles.hero}>
          <DayOf />
        </View>
      }
      footer={vbcLocalization('feed_ftue_cta')}
      onPress={openScan}
    />
  );
}

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  hero: { alignItems: 'center' },
});
