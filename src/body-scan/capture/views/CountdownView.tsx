import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { usePageInsets } from '#ui/pages';
import { ScrimDark } from '#ui/phone-level';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getLatestTrackingId } from '../../common';
import { VbcAnalyticsPixel } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { LiveCaption } from './LiveCaption';

const COUNTED_DOWN_FROM = 3;

/** Shows the countdown over the camera's picture. It stays at 1 when the count has run out. */
export const CountdownView = memo(function CountdownView({
  countdownSeconds,
}: {
  countdownSeconds: number;
}) {
  const { top, bottom } = usePageInsets();
  const shown = Math.max(countdownSeconds, 1);

  return (
    <View style={StyleSheet.absoluteFill}>
      <VbcAnalyticsPixel
        trackName="vbc_capture_countdown"
        attributes={{ vbcTrackingSession: getLatestTrackingId() }}
      />
      <View style={StyleSheet.absoluteFill}>
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <View style={[styles.content, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.middle}>
          <RivuzeText
            {...createTestIDProp(
              shown <= COUNTED_DOWN_FROM ? `twirl-countdown-${shown}` : undefined,
            )}
            style={styles.number}
          >
            {shown}
          </RivuzeText>
        </View>
        <LiveCaption text={vbcLocalization('vbc_twirl_scanning_in')} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginTop: rivuzeSpacing.xxl },
  number: { ...rivuzeFontsV2.numberLive, color: rivuzeColorsV2.coreWhite },
});
