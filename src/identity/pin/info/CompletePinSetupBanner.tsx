import { Pressable, StyleSheet } from 'react-native';

import { requestFeedReload } from '#home/feed';
import { useIdentityProof } from '#identity/privacy-common';
import { PcaPersonAuthentication, UserCancelledException } from '#platform/persons';
import { rivuzeCardStyles } from '#ui/layout';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DOMAIN_NAME } from '../constants';
import { getString } from '../strings';
import { usePinEnrollment } from '../usePinEnrollment';

export function CompletePinSetupBanner({ onComplete }: { onComplete: () => void }) {
  const prove = useIdentityProof();

  function finish() {
    onComplete();
    // The feed's card has the same invitation, so it's reloaded.
    requestFeedReload({ domain: DOMAIN_NAME });
  }

  /** Sets up the PIN. This needs a proof of identity, as the first PIN protects everything else. */
  async function enroll() {
    if (!(await prove('pin'))) throw new UserCancelledException('No proof of identity was given.');
    await PcaPersonAuthentication.initiatePinEnrollment();
  }

  const setUpPin = usePinEnrollment(
    'complete_pin_setup_banner_unhandled_error_toast',
    finish,
    enroll,
  );

  return (
    <Pressable
      testID="complete-pin-setup-banner-test-id"
      role="button"
      onPress={setUpPin}
      style={({ pressed }) => [rivuzeCardStyles.card, styles.card, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.title}>{getString('complete_pin_setup_banner_title')}</RivuzeText>
      <RivuzeText>{getString('complete_pin_setup_banner_description')}</RivuzeText>
      <RivuzeText style={styles.action}>
        {inCapitals(getString('complete_pin_setup_banner_action_text'))}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: rivuzeSpacing.small,
    margin: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  action: { ...rivuzeFontsV2.cardLink, marginTop: rivuzeSpacing.small },
});
