import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mapSessionSubtypeToActivityName, type ActivityWorkoutSession } from '#activity/data';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { ActivityTypePicker } from '#activity/sessions';
import { activityLocalization } from '#activity/strings';
import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import { createNumberLockupFormatPropsPoints, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { formatTime, isoToFormattedDate } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

export interface ActivitySessionOverviewProps {
  session: ActivityWorkoutSession;
  /** Called when the type is changed. Without it, the type can't be changed. */
  onActivityTypeUpdate?: (subtype: SessionSubtype) => void;
}

function describeTime({ startTime, endTime }: ActivityWorkoutSession): string | null {
  if (!startTime) return null;
  const start = formatTime(startTime);
  const clock = endTime
    ? getString('activity_details_time_span', { start, end: formatTime(endTime) })
    : start;
  return `${isoToFormattedDate(startTime.toISO() ?? '', 'd')}\n${clock}`;
}

function getName({ sessionSubtype, labsHealthContentId }: ActivityWorkoutSession): string {
  return labsHealthContentId && sessionSubtype === 'Other'
    ? activityLocalization.getString('activity_domain_exercise_type_labsworkout')
    : mapSessionSubtypeToActivityName(sessionSubtype);
}

/** The type, times and points of a workout. */
export function ActivitySessionOverview(props: ActivitySessionOverviewProps) {
  const { session, onActivityTypeUpdate } = props;
  const [isChoosing, setIsChoosing] = useState(false);
  // This redraws at midnight, when "Today" becomes "Yesterday".
  useMidnightRolloverLocalDateRefresh();
  const thumbnail = {
    Picture: mapSessionSubtypeToThumbnail(session.sessionSubtype, session.creationType),
  };
  const type = getName(session);
  const time = describeTime(session);
  const { sessionScore } = session;

  return (
    <View style={styles.overview}>
      <thumbnail.Picture width={rivuzeSpacing.huge} />
      <View style={styles.texts}>
        <RivuzeText role="heading" aria-level={2} style={styles.type}>
          {type}
        </RivuzeText>
        {!!time && <RivuzeText style={styles.time}>{time}</RivuzeText>}
        {onActivityTypeUpdate && (
          <RivuzeLinkButton
            size="small"
            text={getString('activity_details_change_type')}
            accessibilityLabel={getString('activity_details_change_type_accessibility_label', {
              type,
            })}
            onPress={() => setIsChoosing(true)}
            containerStyle={styles.change}
          />
        )}
      </View>
      {sessionScore.featureStatus === 'Available' && (
        <RivuzeNumberLockup
          size="large"
          {...createNumberLockupFormatPropsPoints(sessionScore.value)}
        />
      )}
      <RivuzeBottomSheet
        visible={isChoosing}
        title={activityLocalization.getString('new_activity_type')}
        onCloseTouch={() => setIsChoosing(false)}
        contentContainerStyleOverride={styles.list}
      >
        <ActivityTypePicker
          activitySelected={session.sessionSubtype ?? undefined}
          onItemSelected={(subtype) => {
            setIsChoosing(false);
            onActivityTypeUpdate?.(subtype);
          }}
        />
      </RivuzeBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  overview: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  texts: { flex: 1 },
  type: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brand700 },
  time: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  change: { alignSelf: 'flex-start', marginTop: rivuzeSpacing.small },
  list: { paddingTop: 0 },
});
