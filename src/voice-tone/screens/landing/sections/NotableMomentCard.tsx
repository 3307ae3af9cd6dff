import { StyleSheet, View } from 'react-native';

import { IcoCalendar, type Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getDarkPEBinColor, type VbmNotableMoment } from '../../../data/records';
import { adjustForSmallScreens, EventTime, MomentCardHeader } from '../../../parts';
import { vbmL10n } from '../../../strings';

const EMOJI_SIZE = 40;
const ICON_SIZE = 16;

interface NotableMomentCardProps extends VbmNotableMoment {
  index: number;
  emoji: Picture | undefined;
  /** Whether the card may name the calendar event during the moment. */
  isCalendarSync: boolean;
}

export function NotableMomentCard({
  index,
  emoji: Emoji,
  isCalendarSync,
  ...moment
}: NotableMomentCardProps) {
  const { notableDescriptors, baseDescriptor, segmentPEBin, calendarEvents = [] } = moment;
  const meeting =
    calendarEvents.length > 1
      ? vbmL10n.getString('notable_moments_multiple_calendar_events')
      : calendarEvents[0]?.title;

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <MomentCardHeader
          mainDescriptor={notableDescriptors[0] ?? baseDescriptor}
          descriptorColor={getDarkPEBinColor(segmentPEBin) ?? rivuzeColorsV2.coreDark}
          durationMillis={moment.durationMillis}
          numberLockSize={adjustForSmallScreens<'base' | 'small'>('base', 'small')}
          index={index}
        />
        <RivuzeText style={styles.sentence}>
          {vbmL10n.getString('notable_moment_sounded', {
            duration: moment.cardTitleDurationModifier,
            descriptors: notableDescriptors.join(', '),
          })}
        </RivuzeText>
        <View style={styles.time}>
          <RivuzeText style={styles.period}>{moment.timePeriod}</RivuzeText>
          <EventTime eventTime={moment.startTime} size="tiny" />
        </View>
        {isCalendarSync && !!meeting && (
          <View testID={`vbm-notable-moment-card-${index}-meeting`} style={styles.time}>
            <IcoCalendar width={ICON_SIZE} height={ICON_SIZE} />
            <RivuzeText numberOfLines={1} style={styles.period}>
              {meeting}
            </RivuzeText>
          </View>
        )}
      </View>
      {Emoji && <Emoji width={EMOJI_SIZE} height={EMOJI_SIZE} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: rivuzeSpacing.base },
  texts: { flex: 1 },
  sentence: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.small,
  },
  period: { ...rivuzeFontsV2.small, flexShrink: 1, color: rivuzeColorsV2.core800 },
});
