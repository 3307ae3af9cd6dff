import { useState } from 'react';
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

import { useSleepSheepManagerState, type SheepSpinnerState } from '../../../data/processing';
import { sleepLocalization } from '../../../strings';

const { getString } = sleepLocalization;

const hasFailed = (state: SheepSpinnerState) =>
  state.type === 'NoSheep' && state.recalculationState !== 'success';

/** The manager keeps its state until the next sync: the page must not bring this one back. */
let dismissedState: SheepSpinnerState | undefined;

/** The service couldn't work out a night with its new times. It stays until it's dismissed. */
export function SleepLandingRecalculationError() {
  const state = useSleepSheepManagerState();
  const [seenState, setSeenState] = useState<SheepSpinnerState>();
  const [isShown, setIsShown] = useState(false);

  if (state !== seenState) {
    setSeenState(state);
    if (hasFailed(state) && state !== dismissedState) setIsShown(true);
  }
  if (!isShown) return null;

  function dismiss() {
    dismissedState = state;
    setIsShown(false);
  }

  return (
    <RivuzeCard role="alert" style={styles.card}>
      <RivuzeText style={styles.text}>{getString('sleep_landing_recalculation_error')}</RivuzeText>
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
/** What a finger needs around the icon takes no room. */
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
