import { StyleSheet } from 'react-native';

import { logFailure } from '#onboarding/progress';
import { Authentication } from '#platform/authentication';
import { RivuzeLinkButton } from '#ui/second-generation';

import { getString } from '../strings';

interface SignOutContainerProps {
  /** Runs first. The sign-out follows even if it fails. */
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
      // The application itself tells of a sign-out that has failed.
      onPress={() => void signOut().catch(logFailure('Signing out'))}
      containerStyle={styles.link}
    />
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
});
