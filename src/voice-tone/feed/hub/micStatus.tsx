import { StyleSheet, View } from 'react-native';

import { isAudioCapturePossible } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { IcoMicStatusMute } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getAudioCaptureNotPossibleReason, useIsBandWithoutVoice } from '../../data/band';
import { IcoMicStatusReady } from '../../pictures';

const SIZE = 16;
const DOT = 6;

type MicStatus = 'Ready' | 'Active' | 'Muted';

/**
 * The state of the band's microphone. Undefined while the band is away, off the wrist or without
 * the wearer's voice.
 */
export function useMicStatus(): MicStatus | undefined {
  const isWithoutVoice = useIsBandWithoutVoice();
  const status = useStoreSelector(({ common }) => {
    const {
      accessoryStatus,
      audioCapturePossible: mask,
      audioCaptureOngoing,
    } = common?.accessory ?? {};
    if (accessoryStatus !== 'Connected') return undefined;
    if (typeof mask === 'number') {
      if (getAudioCaptureNotPossibleReason(mask, 'UserMuted')) return 'Muted';
      if (!isAudioCapturePossible(mask)) return undefined;
    }
    if (audioCaptureOngoing) return 'Active';
    return typeof mask === 'number' ? 'Ready' : undefined;
  });
  return isWithoutVoice ? undefined : status;
}

export function getMicIcon(status: MicStatus | undefined) {
  if (!status) return undefined;
  const Icon = status === 'Muted' ? IcoMicStatusMute : IcoMicStatusReady;
  return (
    <View testID="tone_icon" style={styles.icon}>
      <Icon width={SIZE} height={SIZE} />
      {status === 'Active' && <View style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { width: SIZE, height: SIZE },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: rivuzeColorsV2.tropical400,
  },
});
