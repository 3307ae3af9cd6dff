/*
 * Puts `WeeklyPreviewContent` into a bottom sheet that is opened and closed through the plan's
 * state. The link of `PfpWeeklyPreviewTextWithButton` sets the flag, and closing the sheet clears
 * it.
 */
import { StyleSheet } from 'react-native';

import { pfpActionCreators, usePfpDomain } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { WeeklyPreviewContent } from './WeeklyPreviewContent';

/**
 * There is no local state beside the flag, so without this dispatch the sheet would stay open.
 */
const close = () => dispatchPFPAction(pfpActionCreators.setDisplayWeeklyPreview(false));

/** The sheet with the plan's next week. The plan's slice decides whether it's open. */
export function PfpWeeklyPreviewToggleable() {
  const isVisible = usePfpDomain(
    ({ miscFlags }) => miscFlags.displayWeeklyPreviewInFitnessPlanPage,
  );

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={close}
      contentContainerStyleOverride={styles.content}
    >
      <WeeklyPreviewContent />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { padding: rivuzeSpacing.medium } });
