import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import {
  navigateToBodyScanAndThenBackToFitnessHubPage,
  navigateToMovementAssessmentAndThenBackToFitnessHubPage,
} from '#fitness-plan/actions';
import { PfpLog } from '#fitness-plan/base';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Opens the measurement that a reminder asks for. This page closes as soon as the measurement
 * opens.
 */
export default function PFPNotificationArrivalPage() {
  const { notificationAction } = usePageParams<'PFPNotificationArrivalPage'>();
  PfpLog.info(`User landed at PFPNotificationArrivalPage with action: ${notificationAction}`);

  const measure = useEffectEvent(() => {
    if (notificationAction === 'BODY_SCAN') navigateToBodyScanAndThenBackToFitnessHubPage(true);
    if (notificationAction === 'MOVEMENT_ASSESSMENT') {
      navigateToMovementAssessmentAndThenBackToFitnessHubPage(true);
    }
  });
  useEffect(() => measure(), []);

  return <View style={styles.page} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.coreWhite } });
