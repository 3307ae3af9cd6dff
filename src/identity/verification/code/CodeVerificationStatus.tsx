/*
 * Shows one line about the state of a code check: nothing while idle, a text with moving dots
 * during the check, and a text alone once the code is verified. The dots are a component of their
 * own, so their timer runs only while they are shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useInterval } from '#platform/utilities';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { OtpTexts } from '../strings';
import type { CodeVerificationState } from './codeVerification';

const MAX_DOTS = 3;
const DOT_DELAY_MS = 500;

export function CodeVerificationStatus({
  codeVerificationState,
}: {
  codeVerificationState: CodeVerificationState;
}) {
  if (codeVerificationState === 'IDLE') return null;
  const isVerifying = codeVerificationState === 'VERIFYING';

  return (
    <LiveRegion role="status" style={styles.line}>
      <RivuzeText style={styles.text}>
        {isVerifying ? OtpTexts.CODE_VERIFYING_MESSAGE : OtpTexts.CODE_VERIFIED_MESSAGE}
      </RivuzeText>
      {isVerifying && <EllipseLoadingAnimation />}
    </LiveRegion>
  );
}

/**
 * The animated dots. The missing ones keep their space, so that the word before them doesn't move.
 */
function EllipseLoadingAnimation() {
  const [dots, setDots] = useState(0);
  // The remainder makes the dots run 0, 1, 2, 3 and then 0 again, with a step every 500 ms.
  useInterval(() => setDots((dots + 1) % (MAX_DOTS + 1)), DOT_DELAY_MS);

  // The dots are hidden from screen readers, as they carry no meaning and change all the time
  // inside a live region.
  return (
    <RivuzeText aria-hidden style={styles.text}>
      {'.'.repeat(dots)}
      <RivuzeText style={styles.toCome}>{'.'.repeat(MAX_DOTS - dots)}</RivuzeText>
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', marginBottom: rivuzeSpacing.base },
  text: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brandText },
  toCome: { color: rivuzeColorsV2.coreNull },
});
