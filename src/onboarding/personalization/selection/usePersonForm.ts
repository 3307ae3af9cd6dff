import { useState } from 'react';
import { Keyboard } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { validateName } from '#identity/profile';
import { useChosenPersonId } from '#onboarding/progress';
import type { Person } from '#platform/persons';

import { withLatency } from '../metrics';
import { personalizationController } from '../persons/personalizationController';
import type { PersonChoice } from '../persons/PersonChoice';
import type { PersonalizationModalType } from '../persons/results';
import { useAction } from '../useAction';
import { handOnChoice } from './handOnChoice';

/** A new person whose name is being typed. */
interface Newcomer {
  name: string;
  errorMessage?: string;
}

const NO_NAME: Newcomer = { name: '' };

/**
 * The form for choosing a person. It starts with the person for whom onboarding runs, or with the
 * name field if the account has no persons.
 */
export function usePersonForm(persons: readonly Person[], currentPersonId?: string | null) {
  const page = usePageHandle();
  const { isRunning, run } = useAction('personSelected');
  const chosenPersonId = useChosenPersonId();
  const [registeredId, setRegisteredId] = useState(chosenPersonId);
  const [pickedId, pickPerson] = useState(chosenPersonId ?? currentPersonId);
  const [typed, setNewcomer] = useState<Newcomer>();
  const [modalType, setModalType] = useState<PersonalizationModalType>();
  const newcomer = typed ?? (persons.length === 0 ? NO_NAME : undefined);
  const picked = newcomer ? undefined : persons.find(({ id }) => id === pickedId);

  // A later page has registered the chosen person on the account, so they are selected here. A mere
  // reload of the list changes nothing.
  if (chosenPersonId !== registeredId) {
    setRegisteredId(chosenPersonId);
    if (chosenPersonId) pick(chosenPersonId);
  }

  function pick(id: string) {
    pickPerson(id);
    setNewcomer(undefined);
  }

  function handOn(choice: PersonChoice, known?: Person) {
    run(() => withLatency('PersonSelected', () => handOnChoice(page, choice, known)));
  }

  function submitPerson(person: Person) {
    const refusal = personalizationController.findRefusal(person);
    if (refusal) setModalType(refusal.modalType);
    else handOn({ Birthday_personRegistrationType: 'Enroll', Birthday_person: person }, person);
  }

  function submitName(name: string) {
    const validation = validateName(name);
    if (validation.type !== 'ValidNameResult') {
      setNewcomer({ name, errorMessage: validation.errorMessage });
      return;
    }

    Keyboard.dismiss();
    const duplicate = personalizationController.isDuplicatePerson(name, persons);
    if (duplicate.resultType === 'ShowModal') {
      setModalType(duplicate.modalType);
      return;
    }
    handOn(
      { Birthday_personRegistrationType: 'Create', Birthday_name: name, Birthday_persons: persons },
      'duplicatePerson' in duplicate ? duplicate.duplicatePerson : undefined,
    );
  }

  return {
    picked,
    newcomer,
    /** Whether the choice is being submitted, and can't change any more. */
    isSubmitting: isRunning,
    modalType,
    closeModal: () => setModalType(undefined),
    typeName: (name: string) => setNewcomer({ name }),
    pickNewcomer: () => setNewcomer(newcomer ?? NO_NAME),
    pick: (person: Person) => pick(person.id),

    submit() {
      if (newcomer) submitName(newcomer.name);
      else if (picked) submitPerson(picked);
    },
  };
}
