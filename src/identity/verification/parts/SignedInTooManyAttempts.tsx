/*
 * Fills the claim page frame with a fixed lockout message and a picture, leaving only the title
 * and the way back to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ClaimEditChildPage } from './ClaimEditChildPage';
import { HourglassPicture } from './HourglassPicture';
import { PageHeader } from './PageHeader';

interface SignedInTooManyAttemptsProps {
  title: string;
  /**
   * Required here, as it replaces the frame's default `back`. `PageHeader` gets no handler, so it
   * adds no second arrow.
   */
  onBackPress: () => void;
}

/**
 * Says that the person is locked out. The screen around it has to handle the phone's back button.
 */
export function SignedInTooManyAttempts({ title, onBackPress }: SignedInTooManyAttemptsProps) {
  // The frame has no margins of its own, so the text gets gutters while the picture is centred
  // across the full width.
  return (
    <ClaimEditChildPage pageTitle={title} onHeaderLeftArrowPressed={onBackPress}>
      <View style={styles.gutters}>
        <PageHeader
          title={getString('profile_otp_failed_attempts_title')}
          instructions={getString('profile_otp_failed_attempts_signed_in_instructions')}
        />
      </View>
      <View style={styles.picture}>
        <HourglassPicture />
      </View>
    </ClaimEditChildPage>
  );
}

const styles = StyleSheet.create({
  gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
