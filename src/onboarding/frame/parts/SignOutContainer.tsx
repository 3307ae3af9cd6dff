import { StyleSheet } from 'react-native';

import { logFailure } from '#onboarding/progress';
import { Authentication } from '#platform/authentication';
import { RivuzeLinkButton } from '#ui/second-generation';

import { getString } from '../strings';

interface SignOutContainerProps {
  /** Called before the sign-out, which follows even if this fails. */
  onSignOut?: () => unknown;
}

export function SignOutContainer({ onSignOut }: SignOutContainerProps) {
  async function signOut() {
    try {
      await onSignOut?.();
    } finally {
      await Authentication.logOut();
    }
  }

  return (
    <RivuzeLinkButton
      isStacked
      text={getString('profile_setup_selection_sign_out_label')}
      testID="signOutButton"
      // If the sign-out fails, the application itself shows it.
      onPress={() => void signOut().catch(logFailure('Signing out'))}
      containerStyle={styles.link}
    />
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
});
