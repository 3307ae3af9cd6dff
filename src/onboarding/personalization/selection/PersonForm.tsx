/*
 * Lets the user pick a listed person or type the name of a new one, and submits that. The state
 * lives in `usePersonForm`; this component turns it into options, a name field, a button and an
 * error modal. `picked` marks a listed person and `newcomer` opens the name field, and "Next" is
 * disabled while neither is set.
 */
import { StyleSheet, View } from 'react-native';

import { TextInputWithErrorMessage } from '#identity/verification';
import { OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import type { Person } from '#platform/persons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { PersonalizationErrorModal } from '../persons/PersonalizationErrorModal';
import { getString } from '../strings';
import { PersonOption } from './PersonOption';
import { SelectionFooter } from './SelectionFooter';
import { usePersonForm } from './usePersonForm';

interface PersonFormProps {
  /**
   * May be empty, which turns the page into a plain form for a new person.
   */
  persons: readonly Person[];
  currentPersonId?: string | null;
  /** Whether the list is loading. It may be out of date, so nobody can be chosen. */
  isLoading: boolean;
}

export function PersonForm({ persons, currentPersonId, isLoading }: PersonFormProps) {
  // `picked` has to be an object out of `persons`, because the options compare by identity. A copy
  // with the same ID would leave every option unmarked.
  const { picked, newcomer, ...form } = usePersonForm(persons, currentPersonId);
  // Also decides about the keyboard. Next to a list, the name field appears after a press and
  // takes the focus. Without a list, it doesn't open the keyboard by itself.
  const hasPersons = persons.length > 0;
  // Part of the string keys: with two persons the title is `profile_setup_selection_title`, with
  // none it is `profile_setup_creation_title`.
  const texts = hasPersons ? 'selection' : 'creation';

  // The name field's return key submits without going through the button, so it needs its own
  // check of `isLoading`. While a submission runs, the options stay visible but ignore touches, so
  // the choice can't change under it.
  return (
    <OOBEPageContainer
      title={getString(`profile_setup_${texts}_title`)}
      description={getString(`profile_setup_${texts}_description`)}
      renderFooter={() => (
        <SelectionFooter>
          <OobeNextButton
            disabled={!picked && !newcomer}
            isLoading={isLoading || form.isSubmitting}
            onPress={form.submit}
          />
        </SelectionFooter>
      )}
    >
      {hasPersons && (
        <View
          role="radiogroup"
          aria-busy={form.isSubmitting}
          style={[styles.options, form.isSubmitting && styles.untouchable]}
        >
          {persons.map((person) => (
            <PersonOption
              key={person.id}
              name={person.name}
              isChosen={person === picked}
              onChoose={() => form.pick(person)}
            />
          ))}
          <PersonOption
            isNew
            name={getString('profile_setup_selection_new_person')}
            isChosen={newcomer !== undefined}
            onChoose={form.pickNewcomer}
          />
        </View>
      )}
      {newcomer && (
        <TextInputWithErrorMessage
          testID="nameInputField"
          accessibilityLabel={getString('profile_setup_creation_label')}
          placeholder={getString('profile_setup_creation_placeholder')}
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- Asked for by a press, and may lie out of sight.
          autoFocus={hasPersons}
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="next"
          value={newcomer.name}
          isValid={newcomer.errorMessage === undefined}
          errorMessage={newcomer.errorMessage}
          handleTextChange={form.typeName}
          onSubmitEditing={isLoading ? undefined : form.submit}
        />
      )}
      <RivuzeText style={styles.warning}>{getString('profile_setup_selection_warning')}</RivuzeText>
      <PersonalizationErrorModal modalType={form.modalType} onClose={form.closeModal} />
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  options: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.base },
  untouchable: { pointerEvents: 'none' },
  warning: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});
