import { type PropsWithChildren, useContext, useEffect, useEffectEvent, useState } from 'react';

import { useFeatureUnlocked } from '#platform/configuration';
import { toastApi } from '#ui/toasts';

import {
  getShouldDismissScheduleBannerFromStorage,
  setShouldDismissScheduleBannerInStorage,
} from '../../../data/band';
import {
  RetrospectiveModeFeature,
  vbmCounterMetricsRecorder,
  vbmDomainLogEvent,
} from '../../../features';
import {
  BatteryLifeEstimatorContext,
  BatteryLifeEstimatorProvider,
  FeatureAwareBatchTimeWindowPicker,
  ScheduleObstacleSheets,
  useScheduleGate,
} from '../../../settings/schedule';
import { vbmL10n, type VbmStringKey } from '../../../strings';
import { useDismissal } from '../useDismissal';
import { LandingBanner } from './LandingBanner';

const { getString } = vbmL10n;

const DISMISSAL = {
  read: getShouldDismissScheduleBannerFromStorage,
  write: setShouldDismissScheduleBannerInStorage,
};

function showSuccess(toastID: string, text: VbmStringKey) {
  toastApi.showToast({
    toastID,
    toastCategory: 'vbm',
    toastType: 'success',
    text: getString(text),
  });
}

const countSuccess = (value: 0 | 1) =>
  vbmCounterMetricsRecorder.recordCounter('VbmScheduleEducationSuccess', 'rate', value);

function BannerWithEditor({ children }: PropsWithChildren) {
  const { schedule, readAgain } = useContext(BatteryLifeEstimatorContext);
  const { isDismissed, dismiss } = useDismissal(DISMISSAL);
  const gate = useScheduleGate();
  const [isEditing, setIsEditing] = useState(false);

  const windows = schedule?.windows ?? [];
  const hasSchedule = schedule !== null && (schedule.isAllDay || windows.length > 0);
  const isAsking = findWhetherToAsk();
  const dismissForGood = useEffectEvent(dismiss);
  useEffect(() => {
    if (hasSchedule) dismissForGood();
  }, [hasSchedule]);

  /** Whether to ask for a schedule. Undefined until it's known. */
  function findWhetherToAsk(): boolean | undefined {
    if (isDismissed || readAgain) return false;
    return schedule && isDismissed === false ? !hasSchedule : undefined;
  }

  function edit() {
    if (!gate.passAndRecord('enrollment')) return;
    setIsEditing(true);
    void vbmDomainLogEvent({ name: 'vbm_time_windows_banner_press', attributes: {}, metrics: {} });
  }

  function close() {
    countSuccess(0);
    dismiss();
    showSuccess('enrollment-schedule-banner-dismiss', 'enrollment_schedule_skip_success');
  }

  function finish() {
    countSuccess(1);
    setIsEditing(false);
    dismiss();
    showSuccess('enrollment-schedule-mode-set-up', 'enrollment_save_schedule_scuccess');
  }

  return (
    <>
      {isAsking === false && children}
      {isAsking && (
        <LandingBanner
          isTip
          bannerID="vbm-landing-page-schedule"
          testID="vbm-landing-page-schedule-banner"
          headerText={getString('enrollment_schedule_banner_title')}
          bodyText={getString('enrollment_schedule_banner_body')}
          actionText1={getString('enrollment_schedule_banner_button')}
          actionIconType="dismiss"
          onBannerPress={edit}
          onDismiss={close}
        />
      )}
      <FeatureAwareBatchTimeWindowPicker
        visible={isEditing}
        windows={windows}
        onSaveTimeWindows={finish}
        onCloseTouch={() => setIsEditing(false)}
      />
      <ScheduleObstacleSheets gate={gate} />
    </>
  );
}

/**
 * Asks when the band may listen, until there is a schedule or the person declines. Otherwise, the
 * children show instead.
 */
export function ScheduleBanner({ children }: PropsWithChildren) {
  if (!useFeatureUnlocked(RetrospectiveModeFeature)) return children;
  return (
    <BatteryLifeEstimatorProvider>
      <BannerWithEditor>{children}</BannerWithEditor>
    </BatteryLifeEstimatorProvider>
  );
}
