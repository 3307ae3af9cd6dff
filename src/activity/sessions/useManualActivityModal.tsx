import { useCallback, useEffect, useState } from 'react';

import { refreshWorkoutDataSilo } from '#activity/data';
import { getDeviceDataSource, type SessionDataSource } from '#biometrics/requests';
import { describeError, Log } from '#platform/utilities';

import { createDefaultActivityValues, type ActivityValues } from './ActivityValues';
import { CreateOrUpdateActivityModal } from './CreateOrUpdateActivityModal';

/** The application itself, for somebody without a band. */
const DEFAULT_DATA_SOURCE: SessionDataSource = { type: 'Rivuze', identifier: '' };

/** The form for a screen that draws it itself: with values it edits that workout, else it adds one. */
export function useManualActivityModal(
  activityValues?: ActivityValues | null,
  onDismiss?: () => void,
) {
  const [isVisible, setIsVisible] = useState(false);
  const [band, setBand] = useState<SessionDataSource | null>(null);
  const sessionId = activityValues?.activityId;
  const hide = () => setIsVisible(false);

  useEffect(() => {
    if (!isVisible) return;
    getDeviceDataSource().then(setBand, (error: unknown) =>
      Log.warn('useManualActivityModal', `The band isn't known: ${describeError(error)}`),
    );
  }, [isVisible]);

  return {
    toggleCreateOrUpdateActivityModalVisible: useCallback(() => setIsVisible((was) => !was), []),
    renderCreateOrUpdateActivityModal: () => (
      <CreateOrUpdateActivityModal
        isVisible={isVisible}
        isCreateActivity={!activityValues}
        activityValues={activityValues ?? createDefaultActivityValues()}
        dataSource={band ?? DEFAULT_DATA_SOURCE}
        activityCreatedOrUpdated={hide}
        dismissModal={() => {
          onDismiss?.();
          hide();
        }}
        refreshWorkoutDataSilo={sessionId ? () => refreshWorkoutDataSilo(sessionId) : undefined}
      />
    ),
  };
}
