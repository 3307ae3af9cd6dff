import { StyleSheet, View } from 'react-native';

import { Gender } from '#platform/health-data';
import { formatFigure } from '#ui/numbers';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ScanReminderFemale, ScanReminderMale } from '../../../pictures';
import { openScan } from '../../../results/landing/openScan';
import { vbcLocalization } from '../../../strings';
import { BodyFeedCard } from '../BodyFeedCard';
import type { ActivityData, DueSoon } from './fetchTakeScanReminderProps';

function describeDays(days: number): string {
  return days === 1
    ? vbcLocalization('feed_scan_reminder_title_singular')
    : vbcLocalization('feed_scan_reminder_title_plural', { days: formatFigure(days) });
}

function describeActivity({ type, averageWeeklyActivityScore: score }: ActivityData): string {
  if (score === null) return vbcLocalization('feed_scan_reminder_text_no_activity_data');
  const month = type === 'CURRENT_MONTH' ? 'current_month' : 'last_month';
  // Rounding up would name points that nobody has earned.
  const points = formatFigure(Math.floor(score));
  return vbcLocalization(`feed_scan_reminder_text_${month}`, { activity_points: points });
}

export function TakeScanSoonReminder(props: DueSoon & { cardKey?: string }) {
  const { daysUntilNextScan, activityData, profile, cardKey } = props;
  const isMale = profile?.gender === Gender.Male;
  const Reminder = isMale ? ScanReminderMale : ScanReminderFemale;

  return (
    <BodyFeedCard
      testID="TakeScanSoonReminder"
      cardKey={cardKey}
      title={describeDays(daysUntilNextScan)}
      leftColumn={
        <View style={styles.texts}>
          <RivuzeText style={styles.note}>{describeActivity(activityData)}</RivuzeText>
          {/* The link has no press of its own: pressing it is pressing the card. */}
          <RivuzeText style={styles.link}>
            {inCapitals(vbcLocalization('vbc_home_tile_take_a_scan'))}
          </RivuzeText>
        </View>
      }
      rightColumn={
        <View style={styles.atEdge}>
          <Reminder />
        </View>
      }
      snapRightColumn
      onPress={openScan}
    />
  );
}

const styles = StyleSheet.create({
  atEdge: { alignItems: 'flex-end' },
  texts: { gap: rivuzeSpacing.base },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  link: rivuzeFontsV2.cardLink,
});
