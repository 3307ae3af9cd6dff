/*
 * Shows a check mark, then a spinner, and then reports that the workflow is complete. Both timers
 * start when the page is mounted and are cleared when it's unmounted, so a page that's gone early
 * reports nothing. One flag switches the picture, the text and the test id together.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OTPVerificationSuccess } from '#identity/verification';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeOOBEScrollingPage } from '#ui/pages';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { SPINNER_SIZE } from '../constants';
import { getString } from '../strings';

const CHECKMARK_MS = 2000;
const SPINNER_MS = 350;
/**
 * The height is fixed, so the layout doesn't move when the text disappears with the check mark.
 */
const FOOTER_HEIGHT = 140;

export function PinVerificationSuccess({ onComplete }: { onComplete: () => void }) {
  const [showsCheckmark, setShowsCheckmark] = useState(true);
  // The effect runs with no dependencies, and this still calls the latest onComplete without
  // restarting the timers.
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    // Both delays count from the same moment: the spinner appears after 2000 ms, and completion
    // follows after 2000 + 350 = 2350 ms.
    const timers = [
      setTimeout(() => setShowsCheckmark(false), CHECKMARK_MS),
      setTimeout(() => complete(), CHECKMARK_MS + SPINNER_MS),
    ];
    return () => timers.forEach((timer) => clearTimeout(timer));
  }, []);

  return (
    <RivuzeOOBEScrollingPage
      hideHeaderLeft
      footer={
        <LiveRegion role="status" style={styles.footer}>
          {showsCheckmark && (
            <RivuzeText style={styles.verified}>
              {getString('pin_verification_success_string')}
            </RivuzeText>
          )}
        </LiveRegion>
      }
    >
      <View testID={showsCheckmark ? 'checkmarkContainer' : 'spinnerContainer'} style={styles.body}>
        {showsCheckmark ? (
          <OTPVerificationSuccess />
        ) : (
          <RivuzeActivityIndicator size={SPINNER_SIZE} />
        )}
      </View>
    </RivuzeOOBEScrollingPage>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  footer: { height: FOOTER_HEIGHT, alignItems: 'center' },
  verified: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brandText },
});
