/*
 * Draws the summary of one heard conversation: title, mode, start time, duration, descriptors and
 * a histogram, with a footer that deletes the conversation. The page loads nothing itself. The
 * caller passes the session and a callback that closes the sheet, which a finished deletion also
 * uses.
 */
import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { formatDurationShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFonts, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../data/records';
import {
  calculateColumns,
  EmotionDescriptors,
  EventTime,
  getPEBinPercentagesFromSessions,
  ToneModeIcon,
  UnlabeledEmotionHistogram,
  vbmTrackAnalytics,
} from '../parts';
import { DeleteConversationFooter } from '../screens/details';
import { vbmL10n } from '../strings';

function LiveModeDetails({ session }: { session: VbmSession }) {
  // The histogram gets the width of six columns less the inside gutter on both sides. If six
  // columns measured 300 and the gutter 16, it would be 300 - 2 * 16 = 268 wide. The width follows
  // the window, so it is calculated again when the window's size changes.
  const { sixColWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View>
      <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
        {vbmL10n.getString('vbm_live_mode_summary_title')}
      </RivuzeText>
      <View style={styles.time}>
        <ToneModeIcon sessionMode={session.mode} color="core" containerStyle={styles.icon} />
        <View testID="live-mode-start-time">
          <EventTime eventTime={session.startTime} />
        </View>
      </View>
      <RivuzeText testID="live-mode-end-time" style={styles.duration}>
        {formatDurationShort(session.durationMillis)}
      </RivuzeText>
      <View style={styles.block}>
        <EmotionDescriptors emotionDescriptors={session.descriptors} dateFormatType="historical" />
      </View>
      <View style={styles.block}>
        <UnlabeledEmotionHistogram
          histogramData={getPEBinPercentagesFromSessions([session])}
          histogramWidth={sixColWidth - 2 * rivuzeSpacing.insideGutter}
        />
      </View>
    </View>
  );
}

interface LiveModeSummaryPageProps {
  session: VbmSession;
  /**
   * In the live view this sends `closed`, which marks the conversation as seen and looks for
   * another unseen one.
   */
  hideModal: () => void;
}

/** Shows the conversation that the phone has just heard. It can be deleted immediately. */
export const LiveModeSummaryPage = vbmTrackAnalytics('vbm_live_mode_summary')(
  function LiveModeSummaryPage({ session, hideModal }: LiveModeSummaryPageProps) {
    return (
      <>
        <LiveModeDetails session={session} />
        <View style={styles.footer}>
          <DeleteConversationFooter
            session={session}
            showToastOnDeletion
            onDeleted={(isShown) => {
              // The sheet is closed only if the footer reports `isShown`. `closed` acts on
              // whatever phase the live view is in by then, so a late call could close the sheet
              // of a different conversation.
              if (isShown) hideModal();
            }}
          />
        </View>
      </>
    );
  },
);

/**
 * The footer's negative margins reach the sheet's edges only as long as they equal the padding
 * around the content, so the two have to change together.
 */
const styles = StyleSheet.create({
  title: {
    ...rivuzeFonts.large,
    marginTop: rivuzeSpacing.base,
    paddingBottom: rivuzeSpacing.medium,
    color: rivuzeColorsV2.brandText,
  },
  time: { flexDirection: 'row', alignItems: 'center', paddingBottom: rivuzeSpacing.small },
  icon: { marginRight: rivuzeSpacing.tiny },
  duration: { ...rivuzeFontsV2.graphSmall, paddingBottom: rivuzeSpacing.medium },
  block: { paddingBottom: rivuzeSpacing.medium },
  // The footer extends to the sheet's edges.
  footer: { marginHorizontal: -rivuzeSpacing.base, marginBottom: -rivuzeSpacing.base },
});
