/*
 * Runs the birthday page's two ways forward, going on to the height page or skipping the rest.
 * Both first check whether the chosen person is already registered, which is the case after coming
 * back from a later page, and register them otherwise. One registration object lives as long as
 * the page and reports problems through `modalType`. Both actions go through the same `run`, whose
 * state feeds `isWaiting`.
 */
import { useEffect, useState } from 'react';

import { setHasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { usePageEvent, usePageHandle, usePageParams } from '#core/navigation';
import {
  getOnboardingPersonId,
  logFailure,
  oobeNavigate,
  oobeNavigateWhenOnline,
  saveOobeProfileFields,
} from '#onboarding/progress';
import { completePrivacyVerification } from '#onboarding/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { describeError } from '#platform/utilities';

import { createRegistration } from '../persons/createRegistration';
import { log } from '../persons/failures';
import { personalizationController as controller } from '../persons/personalizationController';
import { readChoice } from '../persons/PersonChoice';
import type { PersonalizationModalType } from '../persons/results';
import { useAction } from '../useAction';

const PAGE = 'Birthday';

/**
 * The date is read in UTC, so callers must pass one whose UTC day is the birthday. For
 * 1990-05-01T00:00Z this stores 1990, 5 and 1, while local getters west of Greenwich would give 30
 * April. Months count from 0, hence the + 1.
 */
function saveBirthday(date: Date, isPicked: boolean): void {
  saveOobeProfileFields(
    {
      birthYear: date.getUTCFullYear(),
      birthMonth: date.getUTCMonth() + 1,
      birthDay: date.getUTCDate(),
    },
    isPicked ? 'given' : 'accepted',
  ).catch(logFailure('Storing the birthday'));
}

/** Actions for the birthday page's buttons. Both register the chosen person first. */
export function useBirthdayFlow() {
  const page = usePageHandle();
  const choice = readChoice(usePageParams<typeof PAGE>());
  const { isRunning, run } = useAction('registerPerson');
  const [modalType, setModalType] = useState<PersonalizationModalType>();
  const [isMovingOn, setIsMovingOn] = useState(false);
  // The initializer runs once, so renders share one registration and its person ID.
  const [registration] = useState(() => createRegistration(choice, setModalType));

  // When the page is left, the registration is given up, and later answers are ignored.
  useEffect(() => {
    registration.prepare();
    return registration.giveUp;
  }, [registration]);
  usePageEvent('didFocus', () => setIsMovingOn(false));

  async function isRegistered(): Promise<boolean> {
    try {
      const personId = await getOnboardingPersonId();
      // The page only opens without a choice after a restart, and then only for a registered
      // person.
      return personId !== null && (!choice || personId === registration.getPersonId());
    } catch (error) {
      log.error(`'getRegisteredPerson' threw with error: ${describeError(error)}`);
      // If the check fails, a page with a choice falls back to registering, and one without a
      // choice counts as registered.
      return choice === undefined;
    }
  }

  async function goOn(birthday: Date, isPicked: boolean) {
    if (await isRegistered()) {
      saveBirthday(birthday, isPicked);
      await oobeNavigate(page, PAGE, 'Height');
    } else if (await registration.registerPerson()) {
      // Saved after registering, so a failed registration leaves no birthday behind.
      saveBirthday(birthday, isPicked);
      // Keeps the page waiting after the action itself has ended, until the page gets the focus
      // again.
      setIsMovingOn(true);
      await oobeNavigateWhenOnline(page, PAGE, 'Height');
    }
  }

  async function skipOnboarding() {
    sendAppDomainLogEvent('oobe_birthday_page_skip_oobe');
    const registered = (await isRegistered()) && (await controller.getRegisteredPerson());
    // `registered` is false or a result that may lack a person. In both cases the person comes
    // from registering.
    const person =
      registered && 'person' in registered
        ? registered.person
        : await registration.registerPerson();
    // Without a person the page stays open and nothing is marked as skipped.
    if (!person) return;

    await setHasUserSkippedStoredAccessoryPairing(true);
    await completePrivacyVerification(PAGE, page, person, true);
  }

  return {
    isWaiting: isRunning || isMovingOn,
    modalType,
    closeModal: () => setModalType(undefined),
    onNextPressed: (birthday: Date, isPicked: boolean) => run(() => goOn(birthday, isPicked)),
    onSkipButtonPressed: () => run(skipOnboarding),
  };
}
