import { Pressable, StyleSheet } from 'react-native';

import { IcoCancelBrand } from '#ui/icons';
import { RivuzeCard } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import {
  recalculationErrorSeenMessage,
  sleepSheepManager,
  useSleepSheepManagerState,
} from '../../../data/processing';
import { sleepLocalization } from '../../../strings';

const { getString } = sleepLocalization;

const dismiss = () => void sleepSheepManager.send(recalculationErrorSeenMessage);

/** Says that the service couldn't work out a night with its new times. */
export function SleepLandingRecalculationError() {
  const state = useSleepSheepManagerState();
  if (state.type === 'ShowSheep' || state.recalculationState === 'success') return null;

  return (
    <RivuzeCard style={styles.card}>
      <RivuzeText role="alert" style={styles.text}>
        {getString('sleep_landing_recalculation_error')}
      </RivuzeText>
      <Pressable
        testID="education-carousel-dismiss-button"
        role="button"
        aria-label={getString('sleep_landing_recalculation_error_accessibility_dismiss')}
        onPress={dismiss}
        style={({ pressed }) => [styles.dismiss, pressed && styles.pressed]}
      >
        <IcoCancelBrand width={ICON_SIZE} height={ICON_SIZE} />
      </Pressable>
    </RivuzeCard>
  );
}

const ICON_SIZE = 20;
/** The touch area around the icon takes no room in the layout. */
const RIM = (minTouchSize - ICON_SIZE) / 2;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.brand050,
  },
  text: { ...rivuzeFontsV2.small, flex: 1 },
  dismiss: { alignSelf: 'flex-start', padding: RIM, margin: -RIM },
  pressed: { opacity: disabledOpacity },
});
