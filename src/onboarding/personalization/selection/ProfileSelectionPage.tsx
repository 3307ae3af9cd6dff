/*
 * Switches between three states of the household: the form once persons are loaded, an error page
 * with a retry, or a spinner. The footer for signing out is there in all three.
 */
import { StyleSheet, View } from 'react-native';

import { OobeActivityIndicator, OOBEPageContainer } from '#onboarding/frame';
import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeDurations } from '#ui/tokens';

import { PersonForm } from './PersonForm';
import { SelectionFooter } from './SelectionFooter';
import { useHousehold } from './useHousehold';

/** Asks for whom this onboarding is: one of the account's persons, or somebody new. */
export function ProfileSelectionPage() {
  const { result, currentPersonId, isLoading, reload } = useHousehold();

  // A loaded list stays in `result` during a reload, so the form remains mounted and keeps its
  // input. A failed result is dropped on reload, which brings back the spinner.
  if (result?.resultType === 'LoadPersonsSuccessful') {
    return (
      <PersonForm
        persons={result.persons}
        currentPersonId={currentPersonId}
        isLoading={isLoading}
      />
    );
  }

  // The spinner is delayed, so a quick load doesn't make it flash.
  return (
    <OOBEPageContainer
      contentStyleOverride={styles.withoutGutters}
      renderFooter={() => <SelectionFooter />}
    >
      {result ? (
        <RivuzeFullPageErrorMessage networkErrorType={result.errorPage} onPressTryAgain={reload} />
      ) : (
        <View style={styles.middle}>
          <DeferredTimeRendering delayMs={rivuzeDurations.layout}>
            <OobeActivityIndicator />
          </DeferredTimeRendering>
        </View>
      )}
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  withoutGutters: { paddingHorizontal: 0 },
  middle: { marginVertical: 'auto' },
});
