import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ClaimEditChildPage } from './ClaimEditChildPage';
import { HourglassPicture } from './HourglassPicture';
import { PageHeader } from './PageHeader';

interface SignedInTooManyAttemptsProps {
  title: string;
  onBackPress: () => void;
}

/** A lockout page. The phone's own back button is the affair of the screen that draws it. */
export function SignedInTooManyAttempts({ title, onBackPress }: SignedInTooManyAttemptsProps) {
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
