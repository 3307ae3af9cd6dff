import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { AlarmTone } from '#bedside/contract';
import { RivuzeRadioButton } from '#ui/buttons';
import { RowLine } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AlarmTonePlayer } from './AlarmTonePlayer';
import type { AlarmToneAudioControl, AlarmTonePlayerHandle } from './createAlarmToneAudioControl';

interface AlarmToneRadioButtonProps {
  tone: AlarmTone;
  selectTone: (tone: AlarmTone) => void;
  isSelected: boolean;
  audioControl: AlarmToneAudioControl;
}

/** One of the tones to choose from, with its sample. */
export function AlarmToneRadioButton({
  tone,
  selectTone,
  isSelected,
  audioControl,
}: AlarmToneRadioButtonProps) {
  const { id, displayName, sampleUrl } = tone;
  const register = useCallback(
    (player: AlarmTonePlayerHandle | null) => audioControl.setAudioPlayerRef(id, player),
    [audioControl, id],
  );

  return (
    <View>
      <Pressable
        role="radio"
        aria-label={displayName}
        aria-checked={isSelected}
        onPress={() => selectTone(tone)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.name}>{displayName}</RivuzeText>
        <RivuzeRadioButton selected={isSelected} />
      </Pressable>
      {sampleUrl !== undefined && <AlarmTonePlayer ref={register} uri={sampleUrl} />}
      <RowLine style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  line: { marginHorizontal: rivuzeSpacing.small },
  name: { ...rivuzeFontsV2.medium, flexShrink: 1 },
});
