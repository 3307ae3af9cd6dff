import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../../data/records';
import {
  EmotionDescriptors,
  EventTime,
  EventTimeDisplayDate,
  getPEBinPercentagesFromSessions,
  LabeledEmotionHistogram,
  ToneModeIcon,
} from '../../parts';
import { vbmL10n } from '../../strings';
import { EventDurationWithHeader } from './EventDurationWithHeader';

const { getString } = vbmL10n;

/** The summary of a conversation with too little speech. */
function MissingSessionSummaryContainer({
  containerStyle,
}: {
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return (
    <View style={[styles.missing, containerStyle]}>
      <RivuzeText role="heading" style={styles.missingTitle}>
        {getString('vbm_session_details_manual_error_title')}
      </RivuzeText>
      <RivuzeText style={styles.missingBody}>
        {getString('vbm_session_details_manual_error_body')}
      </RivuzeText>
    </View>
  );
}

/** A conversation's time and duration, and how the person sounded. */
export function ConversationDetailsSummaryCard({ session }: { session: VbmSession }) {
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.start}>
          <EventTimeDisplayDate eventTime={session.startTime} style={styles.date} />
          <View style={styles.time}>
            <ToneModeIcon sessionMode={session.mode} color="core" />
            <EventTime eventTime={session.startTime} />
          </View>
        </View>
        <EventDurationWithHeader
          eventDuration={session.durationMillis}
          hideDuration={session.isEmpty}
          testID="conversation-details-duration"
        />
      </View>
      {session.isEmpty ? (
        <MissingSessionSummaryContainer />
      ) : (
        <>
          <EmotionDescriptors
            emotionDescriptors={session.descriptors}
            dateFormatType="historical"
          />
          <LabeledEmotionHistogram
            histogramData={getPEBinPercentagesFromSessions([session])}
            type="WITH_NEUTRAL"
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.medium,
  },
  top: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  start: { gap: rivuzeSpacing.tiny },
  date: { color: rivuzeColorsV2.core700 },
  time: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  missing: { alignItems: 'baseline' },
  missingTitle: {
    ...rivuzeFontsV2.capsBase,
    marginBottom: rivuzeSpacing.small,
  },
  missingBody: {
    ...rivuzeFontsV2.base,
    marginTop: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.large,
  },
});
