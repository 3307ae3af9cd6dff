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

/** A name is being typed for somebody new. */
interface Newcomer {
  name: string;
  errorMessage?: string;
}

const NO_NAME: Newcomer = { name: '' };

/** Opens on whom onboarding is for, or on the name field in an account without persons. */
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

  // On a later page the choice has become a person of the account. A list that loads changes nothing.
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
    /** The choice is being handed on, and can't change any more. */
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
