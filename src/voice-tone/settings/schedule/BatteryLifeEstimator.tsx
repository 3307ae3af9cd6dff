import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeBanner } from '#ui/banners';
import { RosselSettings } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useAccessoryState, useIsBandWithoutVoice } from '../../data/band';
import { vbmL10n } from '../../strings';
import { retrieveDayString } from './batteryLife';
import { BatteryLifeEstimatorContext } from './BatteryLifeEstimatorContext';

const { getString } = vbmL10n;

function ConnectivityBanner({ bodyText }: { bodyText: string }) {
  return (
    <View style={styles.banner}>
      <RivuzeBanner
        bannerID="vbm-connectivity-banner"
        testID="vbm-connectivity-banner"
        actionIconType="none"
        bodyText={bodyText}
      />
    </View>
  );
}

/** How long the battery lasts with the band's present schedule. */
export function BatteryLifeEstimator() {
  const { estimatedDaysOfUse: days, schedule } = useContext(BatteryLifeEstimatorContext);
  const { sessionStatus } = useAccessoryState();
  const hasNoHours = schedule !== null && !schedule.isAllDay && schedule.windows.length === 0;
  const isWithoutVoice = useIsBandWithoutVoice();
  const isAway = sessionStatus !== null && sessionStatus !== 'ConnectedAndHealthy';

  return (
    <>
      {isWithoutVoice && <ConnectivityBanner bodyText={getString('band_without_voice')} />}
      {isAway && !isWithoutVoice && (
        <ConnectivityBanner bodyText={getString('scheduled_tone_settings_band_not_connected')} />
      )}
      {!hasNoHours && (
        <View style={styles.row}>
          <View style={styles.texts}>
            <RivuzeText style={styles.caption}>{getString('average_battery_life')}</RivuzeText>
            <RivuzeText testID="battery_dou" style={styles.days}>
              {days === null ? '--' : `${days} ${retrieveDayString(days)}`}
            </RivuzeText>
            <RivuzeText style={styles.note}>{getString('battery_based_on')}</RivuzeText>
          </View>
          <RosselSettings />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: rivuzeSpacing.small },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  texts: { flex: 1, gap: rivuzeSpacing.tiny },
  caption: rivuzeFontsV2.capsSmall,
  days: { ...rivuzeFontsV2.extraLarge, color: rivuzeColorsV2.brandText },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
