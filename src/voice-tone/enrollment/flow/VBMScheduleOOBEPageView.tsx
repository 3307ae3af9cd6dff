import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSystemBack } from '#core/navigation';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import {
  createButtonConfig,
  OOBEPageContainer,
  ToneGenericDoubleStackBottomSheet,
  VbmOobeHeader,
  vbmTrackAnalytics,
} from '../../parts';
import {
  BatteryLifeEstimator,
  BatteryLifeEstimatorContext,
  BatteryLifeEstimatorProvider,
  ToneScheduleSettings,
} from '../../settings/schedule';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { logEvent, navigateToEnrollmentOrigin } from '../shared';

const { getString } = vbmL10n;

function leave(text: VbmStringKey) {
  navigateToEnrollmentOrigin();
  toastApi.showToast({
    toastID: 'vbm-enrollment-schedule',
    toastCategory: 'vbm',
    toastType: 'success',
    text: getString(text),
  });
}

function skip() {
  logEvent('vbm_oobe_schedule_skip');
  leave('enrollment_schedule_skip_success');
}

function SchedulePage() {
  const { schedule } = useContext(BatteryLifeEstimatorContext);
  const [isSkipSheetOpen, setIsSkipSheetOpen] = useState(false);
  const [isInProgress, setIsInProgress] = useState(false);
  const hasSchedule = schedule !== null && (schedule.isAllDay || schedule.windows.length > 0);
  const askToSkip = () => setIsSkipSheetOpen(true);
  // The profile is complete, so the pages before this one are no longer useful.
  useSystemBack(askToSkip);

  return (
    <OOBEPageContainer
      renderHeader={() => (
        <VbmOobeHeader
          title={getString('schedule_oobe_title')}
          description={getString('schedule_oobe_description')}
        />
      )}
      renderFooter={() => (
        <>
          <RivuzeButtonTextStandard
            title={commonStrings.getString('continue')}
            testID="schedule-oobe-continue"
            disabled={isInProgress || !hasSchedule}
            onPress={() => leave('enrollment_save_schedule_scuccess')}
          />
          {!hasSchedule && (
            <View style={styles.skip}>
              <RivuzeLinkButton
                text={getString('schedule_oobe_skip')}
                testID="schedule-oobe-skip"
                disabled={isInProgress}
                onPress={askToSkip}
              />
            </View>
          )}
        </>
      )}
    >
      <View style={styles.settings}>
        <BatteryLifeEstimator />
        <ToneScheduleSettings
          isUserEnrolled
          onSetIsScheduledModeToggleInProgress={setIsInProgress}
        />
      </View>
      <ToneGenericDoubleStackBottomSheet
        visible={isSkipSheetOpen}
        headerTitle={getString('schedule_oobe_skip_question')}
        bodyText={getString('schedule_oobe_skip_description')}
        confirmButtonConfig={createButtonConfig(
          getString('schedule_oobe_skip'),
          skip,
          'schedule-oobe-skip-confirm',
        )}
        cancelButtonConfig={createButtonConfig(
          commonStrings.getString('cancel'),
          () => setIsSkipSheetOpen(false),
          'schedule-oobe-skip-cancel',
        )}
      />
    </OOBEPageContainer>
  );
}

/**
 * The last page of an enrollment with the band. Without a schedule, the band doesn't listen by
 * itself.
 */
export const VBMScheduleOOBEPageView = vbmTrackAnalytics('vbm_oobe_schedule_page')(
  function VBMScheduleOOBEPageView() {
    return (
      <BatteryLifeEstimatorProvider>
        <SchedulePage />
      </BatteryLifeEstimatorProvider>
    );
  },
);

const styles = StyleSheet.create({
  // These rows have their own margins, which the page already has.
  settings: { marginHorizontal: -rivuzeSpacing.medium, marginBottom: rivuzeSpacing.base },
  skip: { alignItems: 'center', paddingTop: rivuzeSpacing.base },
});
