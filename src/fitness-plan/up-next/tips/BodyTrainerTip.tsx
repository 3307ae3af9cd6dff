import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getVbcScans } from '#body-scan';
import { navigateToBodyScanAndThenBackToFitnessHubPage } from '#fitness-plan/actions';
import { PfpLog } from '#fitness-plan/base';
import { BodyCameraWhite } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { PRESSED_OPACITY } from '#ui/base';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { TipText, TipWithLink } from './TipWithLink';

interface BodyTrainerTipProps {
  /** The look of the control that opens the scan: a link, or a round button beside the text. */
  type: 'link' | 'button';
  isFirstVbcInPfp: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

function takeScan() {
  PfpLog.info(
    `User pressed "take scan" button in trainer tip.  hasPastScans=${getVbcScans().size > 0}`,
  );
  navigateToBodyScanAndThenBackToFitnessHubPage();
}

/** The trainer asks for a body scan. */
export function BodyTrainerTip({ type, isFirstVbcInPfp, containerStyle }: BodyTrainerTipProps) {
  const linkText = getString('take_body_scan_link_text');
  const text = getString(
    isFirstVbcInPfp ? 'take_body_scan_tip_text_ftue' : 'take_body_scan_tip_text_rtue',
  );

  if (type === 'link') {
    return <TipWithLink {...{ text, linkText, containerStyle }} onPressLink={takeScan} />;
  }
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.words}>
        <TipText>{text}</TipText>
      </View>
      <Pressable
        role="button"
        aria-label={linkText}
        onPress={takeScan}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <BodyCameraWhite width={ICON_SIZE} height={ICON_SIZE} />
      </Pressable>
    </View>
  );
}

const BUTTON_SIZE = 64;
const ICON_SIZE = 32;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  words: { flex: 1 },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  pressed: { opacity: PRESSED_OPACITY },
});
