import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { CameraManager } from '#native';
import { usePageInsets } from '#ui/pages';
import { RivuzePrimaryButton, RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { createPersonDetectionPollRunner } from '../capture/levelling';
import { DebugCamera, ensureCamera } from './DebugCamera';
import { detectionSettings } from './detectionSettings';
import { useDebugAction } from './useDebugAction';

enum DetectionState {
  OUT_OF_FRAME = 'OUT',
  IN_FRAME = 'IN',
  UNKNOWN = 'NO',
}

/**
 * The color changes with each look at an empty picture, so that a detector that has stopped can be
 * seen.
 */
const OUT_OF_FRAME_COLORS = [rivuzeColorsV2.tropical400, rivuzeColorsV2.alpine400] as const;

const colorOf = (state: DetectionState, looks: number) =>
  ({
    [DetectionState.IN_FRAME]: rivuzeColorsV2.brand500,
    [DetectionState.UNKNOWN]: rivuzeColorsV2.core500,
    [DetectionState.OUT_OF_FRAME]: OUT_OF_FRAME_COLORS[looks % 2 === 0 ? 0 : 1],
  })[state];

/** Shows by its color, which can be seen from afar, whether the camera sees a whole person. */
export default function PersonDetectionPollPage() {
  const { goBack } = usePageHandle();
  const { top, bottom } = usePageInsets();
  const { status, isBusy, run } = useDebugAction();
  const [isOn, setIsOn] = useState(false);
  const [{ state, looks }, setSeen] = useState({ state: DetectionState.UNKNOWN, looks: 0 });

  useEffect(() => {
    if (!isOn) return undefined;
    const { rule, intervalMs } = detectionSettings.current;
    const runner = createPersonDetectionPollRunner(
      intervalMs,
      rule.processor,
      ({ isPersonDetected }) =>
        setSeen((before) => ({
          state: isPersonDetected ? DetectionState.IN_FRAME : DetectionState.OUT_OF_FRAME,
          looks: before.looks + 1,
        })),
    );
    runner.start();
    return () => {
      runner.stop();
      void CameraManager.stopModule();
    };
  }, [isOn]);

  function stop() {
    setIsOn(false);
    setSeen({ state: DetectionState.UNKNOWN, looks: 0 });
  }

  return (
    <View
      style={[
        styles.page,
        { backgroundColor: colorOf(state, looks), paddingTop: top, paddingBottom: bottom },
      ]}
    >
      <DebugCamera isOn={isOn} />
      <RivuzeText aria-live="polite" style={styles.state}>
        {status || state}
      </RivuzeText>
      <View style={styles.buttons}>
        <RivuzePrimaryButton
          title={isOn ? 'Stop' : 'Start'}
          disabled={isBusy}
          onPress={() =>
            isOn
              ? stop()
              : void run('Camera', async () => {
                  await ensureCamera();
                  setIsOn(true);
                  return '';
                })
          }
        />
        <RivuzeSecondaryButton title="Close" onPress={goBack} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  state: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rivuzeSpacing.base },
});
