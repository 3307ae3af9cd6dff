/*
 * Chooses what to draw by the session's status. While that is still unknown, neither the welcome
 * nor a button appears, so a person who is signed in doesn't see the welcome flash by at the
 * start. A problem shows with either status, above the button that can be pressed again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button } from './Button';
import { colors, spacing, textStyles } from './look';
import { Statement } from './Statement';
import { Steps } from './Steps';
import { strings } from './strings';
import { useSession } from './useSession';

/**
 * The whole way through phone and services on one page: sign in, then a week of steps. This folder
 * is deleted when the application's real start stands.
 */
export function FirstPage() {
  // Steps is mounted only while signed in, so signing out discards the state that its hooks hold.
  const { status, problem, signIn, signOut } = useSession();

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.content}>
        {status === 'signedIn' && <Steps />}
        {status === 'signedOut' && (
          <Statement title={strings.welcome_title} text={strings.welcome_text} />
        )}
        {problem !== undefined && (
          <Text role="alert" style={[textStyles.body, styles.problem]}>
            {problem}
          </Text>
        )}
        {status === 'signedIn' && (
          <Button title={strings.sign_out} onPress={() => void signOut()} secondary />
        )}
        {status === 'signedOut' && <Button title={strings.sign_in} onPress={() => void signIn()} />}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, padding: spacing.medium, gap: spacing.base },
  problem: { color: colors.error },
});
