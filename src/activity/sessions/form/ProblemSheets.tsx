/*
 * Shows the problem that the form names in its sheet field. That field has one value at a time, so
 * at most one of these sheets is visible. A network problem offers another attempt, while a
 * problem with the time can only be closed, which leads back to the entries. A missing type has no
 * sheet, as ActivityOptions shows it in its row.
 */
import { activityLocalization } from '#activity/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import type { SessionForm } from './useSessionForm';

const { getString } = activityLocalization;

/**
 * Pairs a problem, named as checkEntries returns it, with the key of its text.
 */
const TIME_PROBLEMS = [
  ['Future', 'activity_error_future_time_text'],
  ['TotalTime', 'activity_error_total_time_text'],
] as const;

export function ProblemSheets({ form, isCreate }: { form: SessionForm; isCreate: boolean }) {
  return (
    <>
      <RivuzeBottomSheetContent
        visible={form.sheet === 'Network'}
        onCloseTouch={form.closeSheet}
        headline={getString('activity_network_error_title')}
        ctaButtonText={getString('activity_network_error_try_again')}
        ctaButtonOnPress={form.retry}
        linkButtonText={getString('activity_network_error_cancel_button')}
        linkButtonOnPress={form.closeSheet}
      >
        {getString(`activity_network_error_${isCreate ? 'add' : 'update'}_activity`)}
      </RivuzeBottomSheetContent>
      {TIME_PROBLEMS.map(([problem, text]) => (
        <RivuzeBottomSheetContent
          key={problem}
          visible={form.sheet === problem}
          onCloseTouch={form.closeSheet}
          headline={getString('activity_error_time_headline')}
          ctaButtonText={getString('activity_error_time_cta_button')}
          ctaButtonOnPress={form.closeSheet}
        >
          {getString(text)}
        </RivuzeBottomSheetContent>
      ))}
    </>
  );
}
