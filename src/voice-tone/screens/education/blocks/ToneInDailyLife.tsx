import { StyleSheet, View } from 'react-native';

import { RivuzeColumnLayout } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import {
  VbmConversationEmpty,
  VbmDailyTone,
  VbmHours,
  VbmMicrophoneSetup,
} from '../../../pictures';
import { BlockText, BlockTitle } from './texts';

const PICTURE = { width: '100%', height: 72, preserveAspectRatio: 'xMinYMin meet' } as const;

/** Explains the use of tone in daily life. */
export function ToneInDailyLife() {
  return (
    <View style={styles.block}>
      <View style={styles.inset}>
        <BlockTitle text="enrollment_interstitial_tone_in_daily_live_title" />
        <BlockText text="enrollment_interstitial_tone_in_daily_live_text" />
      </View>
      <RivuzeColumnLayout columnConfig="2-4-Col" rowStyleOverride={styles.row}>
        <VbmConversationEmpty {...PICTURE} />
        <BlockText text="enrollment_interstitial_tone_in_daily_text_1" />
      </RivuzeColumnLayout>
      <RivuzeColumnLayout columnConfig="4-2-Col" rowStyleOverride={styles.row}>
        <BlockText text="enrollment_interstitial_tone_in_daily_text_2" />
        <VbmMicrophoneSetup {...PICTURE} />
      </RivuzeColumnLayout>
      <RivuzeColumnLayout columnConfig="2-4-Col" rowStyleOverride={styles.row}>
        <VbmHours {...PICTURE} />
        <BlockText text="enrollment_interstitial_tone_in_daily_text_3" />
      </RivuzeColumnLayout>
      <RivuzeColumnLayout columnConfig="Full" rowStyleOverride={styles.inset}>
        <BlockText text="enrollment_interstitial_tone_in_daily_text_4" />
      </RivuzeColumnLayout>
      <View style={[styles.inset, styles.day]}>
        <VbmDailyTone width="100%" height="100%" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.medium },
  inset: { gap: rivuzeSpacing.small, paddingHorizontal: rivuzeSpacing.medium },
  row: { alignItems: 'center' },
  day: { width: '100%', aspectRatio: 342 / 160 },
});
