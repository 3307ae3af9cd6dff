import { createElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeFeedCard } from '#home/cards';
import { useAppState } from '#platform/utilities';
import { IcoCalendar } from '#ui/icons';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { calendarPermission } from '../../../data/calendar';
import { getDarkPEBinColor, getPEBinFeedEmoji, type VbmCalendarEvent } from '../../../data/records';
import { MomentCardHeader } from '../../../parts';
import { vbmL10n } from '../../../strings';
import { onToneIngressFromFeed } from '../../ingress';
import type { MomentCardData } from '../loadCards';

const EMOJI_SIZE = 64;
const ICON_SIZE = 16;

/** A moment that stood out today. */
export default function NotableMomentFeedCard(moment: MomentCardData & { cardKey: string }) {
  const { cardKey, testID, header, headerIcon, footer, calendarEvents = [] } = moment;
  const { notableDescriptors, segmentPEBin, baseDescriptor } = moment;
  const emoji = getPEBinFeedEmoji(segmentPEBin);

  return (
    <RivuzeFeedCard
      {...{ cardKey, testID, header, headerIcon, footer }}
      rightHeaderText={formatTime(moment.startTime)}
      rightColumn={emoji && createElement(emoji, { width: EMOJI_SIZE, height: EMOJI_SIZE })}
      onPress={onToneIngressFromFeed}
    >
      <MomentCardHeader
        mainDescriptor={notableDescriptors[0] ?? baseDescriptor}
        descriptorColor={getDarkPEBinColor(segmentPEBin) ?? ''}
        durationMillis={moment.durationMillis}
        numberLockSize="base"
        index={0}
      />
      <RivuzeText style={styles.text}>
        {vbmL10n.getString('notable_moment_sounded', {
          duration: moment.cardTitleDurationModifier,
          descriptors: notableDescriptors.join(', '),
        })}
      </RivuzeText>
      {calendarEvents.length > 0 && (
        <NotableMomentFeedCalendarMemo calendarEvents={calendarEvents} />
      )}
    </RivuzeFeedCard>
  );
}

/**
 * Whether the card may name calendar events. The feed isn't told when the person withdraws the
 * permission in the phone's settings.
 */
function useMayNameEvents(): boolean {
  const isInFront = useAppState() === 'active';
  const [isAllowed, setIsAllowed] = useState(true);

  useEffect(() => {
    if (!isInFront) return undefined;
    let isOver = false;
    void calendarPermission.hasPermission().then((status) => {
      if (!isOver) setIsAllowed(status === 'granted');
    });
    return () => {
      isOver = true;
    };
  }, [isInFront]);

  return isAllowed;
}

interface CalendarMemoProps {
  calendarEvents: readonly VbmCalendarEvent[];
}

function NotableMomentFeedCalendarMemo({ calendarEvents }: CalendarMemoProps) {
  if (!useMayNameEvents()) return null;
  const [event, ...others] = calendarEvents;
  return (
    <View style={styles.memo}>
      <IcoCalendar width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText numberOfLines={1} style={styles.event}>
        {event && others.length === 0
          ? event.title
          : vbmL10n.getString('notable_moments_multiple_calendar_events')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { color: rivuzeColorsV2.core800 },
  memo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.small,
  },
  event: { ...rivuzeFontsV2.small, flexShrink: 1, color: rivuzeColorsV2.core800 },
});
