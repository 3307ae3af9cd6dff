import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlarmTone } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { RowList } from '#ui/lists';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet, RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { minTouchSize } from '#ui/tokens';

import { AlarmToneRadioButton } from './AlarmToneRadioButton';
import { createAlarmToneAudioControl } from './createAlarmToneAudioControl';

const { getString } = alarmLocalization;

interface ToneSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** The tones. Undefined while they are loading, and empty if that fails. */
  tones?: readonly AlarmTone[];
  tryAgain: () => void;
  selectedId?: string;
  onSelect: (tone: AlarmTone) => void;
  /** Called when the tones are visible. */
  onShown: () => void;
}

/** The sheet with the tones. A touch selects one and plays it. */
export function ToneSheet(props: ToneSheetProps) {
  const { isOpen, onClose, tones, tryAgain, selectedId, onSelect } = props;
  const [audioControl] = useState(createAlarmToneAudioControl);
  const isMissing = tones?.length === 0;
  const isShown = isOpen && tones !== undefined && !isMissing;

  const tellShown = useEffectEvent(props.onShown);
  useEffect(() => {
    if (isShown) tellShown();
  }, [isShown]);

  function close() {
    audioControl.stopAllPlayers();
    onClose();
  }

  return (
    <>
      <RivuzeBottomSheet
        visible={isOpen && !isMissing}
        onCloseTouch={close}
        title={getString('alarm_form_tone_modal_title')}
        contentContainerStyleOverride={styles.content}
        footer={
          <RivuzeDefaultButton
            style="primary"
            title={getString('confirmation_button_text')}
            onPress={close}
          />
        }
      >
        <RivuzeSkeletonLoading loading={!tones} lines={5} height={minTouchSize / 2}>
          <View role="radiogroup" style={!tones && styles.loading}>
            <RowList>
              {tones?.map((tone) => (
                <AlarmToneRadioButton
                  key={tone.id}
                  tone={tone}
                  isSelected={tone.id === selectedId}
                  selectTone={(chosen) => {
                    onSelect(chosen);
                    audioControl.play(chosen.id);
                  }}
                  audioControl={audioControl}
                />
              ))}
            </RowList>
          </View>
        </RivuzeSkeletonLoading>
      </RivuzeBottomSheet>
      <RivuzeBottomSheetContent
        visible={isOpen && isMissing}
        onCloseTouch={onClose}
        headline={getString('alarm_error_modal_title')}
        ctaButtonText={commonStrings.getString('try_again')}
        ctaButtonOnPress={tryAgain}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  loading: { height: 5 * minTouchSize },
});
