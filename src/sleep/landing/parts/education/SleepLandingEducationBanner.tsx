import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { OrvelSolvyDeviceType } from '#connectivity/accessory';
import { navigate } from '#core/navigation';
import { createPersonRecord } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';
import { RivuzeBanner } from '#ui/banners';
import { rivuzeSpacing } from '#ui/tokens';

import type { SleepSourceAttributes } from '../../../data/summary';
import { sleepLocalization } from '../../../strings';
import { sleepDomainLogEvent } from '../../figures';

const { getString } = sleepLocalization;

const BANNER_ID = 'sleep-landing-education-banner';
const dismissal = createPersonRecord('sleepEducationBanner', v.boolean(), {
  isOnlyCopy: true,
  former: { key: 'SleepLandingEducationBannerDismissed', meaning: true },
});

const logFailure = (error: unknown) =>
  Log.error('SleepLandingEducationBanner', describeError(error));

function reportInteraction(eventId: 'education_banner_press' | 'education_banner_dismiss') {
  void sleepDomainLogEvent('INTERACTION', {
    domainName: 'Sleep',
    contentId: '',
    contentType: 'EDUCATION',
    eventId,
    objectId: '',
    objectName: eventId,
    objectType: 'BANNER',
  });
}

function openGuide() {
  navigate('NocturoQuickStartGuidePage', { scrollTo: 'SleepInterference' });
  reportInteraction('education_banner_press');
}

interface SleepLandingEducationBannerProps {
  /** The device that recorded the shown night. */
  sourceAttributes?: SleepSourceAttributes;
}

/**
 * Shown after a night of the bedside device: what disturbs its readings. Dismissing it is final.
 */
export function SleepLandingEducationBanner(props: SleepLandingEducationBannerProps) {
  const { sourceAttributes: source } = props;
  const isFromBedside = source?.type === 'Device' && source.deviceTypeId === OrvelSolvyDeviceType;
  // The banner stays away until the storage has answered.
  const [isWanted, setIsWanted] = useState(false);

  useEffect(() => {
    dismissal.read().then((isDismissed) => setIsWanted(!isDismissed), logFailure);
  }, []);

  function dismiss() {
    setIsWanted(false);
    dismissal.write(true).catch(logFailure);
    reportInteraction('education_banner_dismiss');
  }

  if (!isWanted || !isFromBedside) return null;

  return (
    <View style={styles.place}>
      <RivuzeBanner
        isTip
        actionIconType="dismiss"
        bannerID={BANNER_ID}
        testID={BANNER_ID}
        bodyText={getString('sleep_landing_education_banner_body_text')}
        actionText1={getString('sleep_landing_education_banner_action_text')}
        overrideBorderPaddingContainerStyle="no-horozontal-padding"
        onBannerPress={openGuide}
        onDismiss={dismiss}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: rivuzeSpacing.outsideGutter, marginBottom: rivuzeSpacing.medium },
});
