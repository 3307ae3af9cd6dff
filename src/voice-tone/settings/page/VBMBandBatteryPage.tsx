import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useStoreSelector } from '#core/store';
import { useFeatureUnlocked } from '#platform/configuration';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { RetrospectiveModeFeature } from '../../features';
import { vbmL10n } from '../../strings';
import { CalendarSettings } from '../calendar';
import {
  BatteryLifeEstimator,
  BatteryLifeEstimatorProvider,
  ToneScheduleSettings,
  VBMBatteryUsageToggle,
} from '../schedule';

function BandSettings({ isUserEnrolled }: { isUserEnrolled: boolean }) {
  const [isInProgress, setIsInProgress] = useState(false);

  return (
    <BatteryLifeEstimatorProvider>
      {isUserEnrolled && <BatteryLifeEstimator />}
      <ToneScheduleSettings
        isUserEnrolled={isUserEnrolled}
        onSetIsScheduledModeToggleInProgress={setIsInProgress}
      />
      <VBMBatteryUsageToggle
        isUserEnrolled={isUserEnrolled}
        isScheduledModeToggleInProgress={isInProgress}
      />
    </BatteryLifeEstimatorProvider>
  );
}

/** The settings of voice tone. Those of the band are there for who has one that can listen. */
export default function VBMBandBatteryPage() {
  const status = useStoreSelector(({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus);
  const hasListeningBand = useFeatureUnlocked(RetrospectiveModeFeature);
  const isUserEnrolled = status === true;

  useEffect(() => void ensureEnrollmentStatusInStatum(), []);

  return (
    <RivuzeNavigationScrollingChildPage title={vbmL10n.getString('tone_settings_page_title')}>
      {status === false && (
        <RivuzeText style={styles.note}>
          {vbmL10n.getString('tone_settings_not_enrolled')}
        </RivuzeText>
      )}
      {hasListeningBand && <BandSettings isUserEnrolled={isUserEnrolled} />}
      <CalendarSettings isUserEnrolled={isUserEnrolled} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  note: {
    ...rivuzeFontsV2.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.base,
  },
});
