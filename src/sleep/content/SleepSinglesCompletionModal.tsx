/*
 * Shows a sheet when a piece has ended, takes a vote and records the piece as played. `useModal`
 * owns the visibility and gives the page a finished element, while the component keeps the vote.
 * There are two ways out, and each reports its own event and records the session: closing the
 * sheet leaves the page open, and the done button goes back two pages as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { HealthSessionClient } from '#programs/health-sessions';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../strings';
import { SleepSinglesCompletionModalAnalytics as analytics, type Vote } from './analytics';
import type { SleepSingle } from './SleepSingle';
import { SleepSinglesCompletionModalRatingsView } from './SleepSinglesCompletionModalRatingsView';
import { SleepSinglesCompletionModalTitleView } from './SleepSinglesCompletionModalTitleView';

interface SleepSinglesCompletionModalProps {
  single: SleepSingle;
  visible: boolean;
  /**
   * Reports and records by itself, so `leave` mustn't call it too, or one end would be recorded
   * twice.
   */
  onCloseTouch: () => void;
  /**
   * Only hides the sheet; `leave` has reported and recorded before it calls this.
   */
  onRequestHide: () => void;
}

/** Nobody waits for the recording: the client reports a failure. */
const recordSession = ({ detailPageType, createHealthSessionRequest }: SleepSingle) =>
  void HealthSessionClient.createHealthSessionInstance(detailPageType, createHealthSessionRequest);

/** Shown when a piece has played to its end. The person's vote lasts as long as the page. */
export function SleepSinglesCompletionModal(props: SleepSinglesCompletionModalProps) {
  const { single, visible, onCloseTouch, onRequestHide } = props;
  const { contentId, singlesType } = single;
  // Kept here and not in `useModal`'s `close`, so hiding the sheet doesn't clear it: after a
  // replay the earlier vote is still shown and the thumbs stay disabled.
  const [vote, setVote] = useState<Vote>();

  function chooseVote(chosen: Vote) {
    setVote(chosen);
    // Sent at once, so the vote counts whichever way the person leaves.
    analytics.reportVote(contentId, singlesType, chosen);
  }

  function leave() {
    // A second press would close the pages beneath as well.
    if (!visible) return;
    analytics.reportDoneButtonPress(contentId, singlesType);
    recordSession(single);
    onRequestHide();
    // Closes this page, and the one that describes the piece.
    back();
    // With Home, Program, Details and this page open, the first call uncovers Details and this one
    // Program.
    back();
  }

  return (
    <RivuzeBottomSheet
      testID="modal"
      visible={visible}
      onCloseTouch={onCloseTouch}
      contentContainerStyleOverride={styles.sheet}
    >
      <SleepSinglesCompletionModalTitleView
        testID="title-view"
        heroImageUrl={single.heroImageUrl}
        badgeCount={single.badgeCount}
        singlesType={singlesType}
      />
      <View style={styles.divider} />
      <SleepSinglesCompletionModalRatingsView vote={vote} onVote={chooseVote} />
      <View style={styles.divider} />
      <View style={styles.footer}>
        <RivuzeButtonTextStandard
          testID="button-done"
          title={sleepLocalization.getString('singles_static_in_progress_completion_done')}
          onPress={leave}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

/** Gives the sheet, to be placed on the page, and the function that opens it. */
SleepSinglesCompletionModal.useModal = function useModal(single: SleepSingle) {
  const [visible, setVisible] = useState(false);

  // Closing counts as played, too. The page stays open, so a replay that is closed again is
  // recorded again.
  function close() {
    setVisible(false);
    analytics.reportExitButtonPress(single.contentId, single.singlesType);
    recordSession(single);
  }

  return {
    onRequestShow: () => setVisible(true),
    modal: (
      <SleepSinglesCompletionModal
        single={single}
        visible={visible}
        onCloseTouch={close}
        onRequestHide={() => setVisible(false)}
      />
    ),
  };
};

const styles = StyleSheet.create({
  sheet: { padding: 0 },
  divider: { height: 1, backgroundColor: rivuzeColorsV2.core400 },
  footer: { padding: rivuzeSpacing.outsideGutter },
});
