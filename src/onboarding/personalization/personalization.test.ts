import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { describe, expect, test } from 'vitest';

import { MAX_PERSONS, simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson, type Person, personsOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { choosePerson, find, goBack, next, press, start } from './personalization.fixtures';

const { analytics, authentication, network, steps, storage } = simulatedPhone;
const registry = simulatedCloud.service('persons');

const SERVICE_TOAST = "We couldn't set up your profile. Please try again.";
const NETWORK_TOAST = "You're offline";

const deletionChecks = () =>
  simulatedPhone.metrics.values(
    'RivuzeAppIdentityPersonalization.GetDataDeletionExecutions',
    'Latency',
  );
const savedProfile = (): unknown => JSON.parse(storage.get('oobeProfile') ?? 'null');
const chosenPerson = (): unknown => JSON.parse(storage.get('oobe:chosenPerson') ?? 'null');
/**
 * Expects that this person is chosen but not current, as they haven't proved their identity yet.
 */
const expectChosen = (person: object) => {
  expect(chosenPerson()).toMatchObject(person);
  expect(authentication.currentPersonId()).toBeNull();
};

function add(name: string, welvixEnrollmentStatus: Person['welvixEnrollmentStatus'] = 'ELIGIBLE') {
  addPerson('maya', { id: `person-${name}`, name, welvixEnrollmentStatus });
}

async function typeName(value: string) {
  if (screen.queryByRole('radiogroup')) await press('Someone new', 'radio');
  fireEvent.change(screen.getByRole('textbox', { name: 'Name' }), { target: { value } });
}

async function chooseNewcomer(name: string) {
  await typeName(name);
  await next('A little about you');
  await next('Your birthday');
}

async function pickBirthday(value: string) {
  await press(/^Birth date/);
  fireEvent.change(await screen.findByLabelText('Birth date'), { target: { value } });
  await press(/^ok$/i);
}

function pick(list: HTMLElement, label: string) {
  const option = [...list.querySelectorAll('option')].find((one) => one.textContent === label);
  fireEvent.change(list, { target: { value: option?.value } });
}

async function startAtSelection() {
  simulatedPhone.startOnboardingAt('person');
  await start('Who is this for?');
}

test('a new account gives a name and a profile, and a restart keeps both and the way back', async () => {
  authentication.signIn('new');
  await start("What's your name?");
  await next();
  await screen.findByText('Enter a name.');

  await chooseNewcomer('  Noor ');
  await pickBirthday('1985-12-31');
  await next('Your height');
  pick(screen.getByRole('spinbutton'), '6 ft 0 in');
  await next('Your weight');

  await start('Your weight');
  pick(screen.getByRole('spinbutton'), '154 lb');
  await next('Your sex');
  pick(screen.getByRole('combobox'), 'Male');
  await next('Protect your profile');

  expectChosen({ id: personsOf('new')[0]?.id, name: 'Noor' });
  expect(savedProfile()).toEqual({
    answers: expect.anything(),
    birthYear: 1985,
    birthMonth: 12,
    birthDay: 31,
    height: expect.closeTo(1.8288, 4),
    weight: expect.closeTo(69.853, 3),
    sex: 'Male',
  });

  for (const heading of ['Your sex', 'Your weight', 'Your height']) await goBack(heading);
  screen.getByRole('spinbutton', { name: /^6 feet/ });
  await goBack('Your birthday');
  screen.getByRole('button', { name: 'Birth date, December 31, 1985' });
  await goBack('A little about you');
  await goBack('Who is this for?');
  await screen.findByRole('radio', { name: 'Noor', checked: true });
});

test('going back keeps all for the same person, and nothing for somebody else', async () => {
  add('Ada');
  await startAtSelection();
  await choosePerson('Maya');
  await pickBirthday('1985-12-31');
  await next('Your height');
  storage.set('OOBEChosenDeviceName', 'rossel');

  await goBack('Your birthday');
  await goBack('Who is this for?');
  await next('Your birthday');
  expect(savedProfile()).toMatchObject({ birthYear: 1985 });

  await goBack('Who is this for?');
  await choosePerson('Ada');
  expect([savedProfile(), storage.get('OOBEChosenDeviceName')]).toEqual([null, null]);
  expect(screen.queryByRole('button', { name: /1985/ })).toBeNull();
  await next('Your height');
  expectChosen({ id: 'person-Ada' });
  expect(personsOf('maya').at(-1)?.welvixEnrollmentStatus).toBe('ENROLLED');
});

test('an answer that comes after somebody else was chosen changes nothing', async () => {
  add('Ann');
  add('Ben');
  await startAtSelection();
  await choosePerson('Ann');
  const enrolment = steps.stopAfter('persons.simulated.test/persons/person-Ann/enrollment');
  await next();
  await enrolment.reached;

  await goBack('Who is this for?');
  await choosePerson('Ben');
  await next('Your height');
  enrolment.goOn();
  await next('Your weight');

  expectChosen({ id: 'person-Ben' });
  expect(savedProfile()).toMatchObject({ height: expect.anything() });
});

test('a list that loads again leaves the choice as it is', async () => {
  add('Ann');
  add('Ben');
  await startAtSelection();
  await choosePerson('Ann');
  await next('Your height');
  await goBack('Your birthday');
  const list = steps.stopAfter('persons.simulated.test/persons');
  await goBack('Who is this for?');
  await press('Ben', 'radio');
  await list.reached;
  list.goOn();

  await next('Your birthday');
  await goBack('Who is this for?');
  await screen.findByRole('radio', { name: 'Ben', checked: true });
});

test.each([
  ['who is current begin with what the service knows', true, 1991],
  ["who hasn't proved who they are tell nothing", false, 2005],
])('the pages of a person %s, and passing them changes nothing', async (_who, isCurrent, year) => {
  await startAtSelection();
  if (isCurrent) authentication.signIn();
  await choosePerson('Maya');
  await screen.findByRole('button', { name: new RegExp(`${year}$`) });
  await next('Your height');
  await next('Your weight');
  await next('Your sex');

  const { findEnteredProfile } = await import('#onboarding/progress');
  const known = { birthYear: 1991, birthMonth: 4, birthDay: 17, height: 1.68, weight: 61.5 };
  expect(await findEnteredProfile(known)).toEqual({});
});

test('a name that is taken, in any case, means its person', async () => {
  add('Ada');
  await startAtSelection();
  await typeName(' ADA ');
  await next('Your birthday');
  await next('Your height');

  expectChosen({ id: 'person-Ada' });
  expect(personsOf('maya')).toMatchObject([{}, { welvixEnrollmentStatus: 'ENROLLED' }]);
});

describe('refusals', () => {
  test.each([
    ['INELIGIBLE_CHILD_ACTOR', /a child's profile/, 'pg_pcs__dupe_child_actor_error_shown'],
    ['INELIGIBLE', /a profile that can't use/, 'pg_pcs__dupe_ineligible_actor_error_shown'],
  ] as const)('%s, picked or typed', async (status, message, event) => {
    add('Kim', status);
    await startAtSelection();

    for (const choose of [() => press('Kim', 'radio'), () => typeName('kim')]) {
      await choose();
      await next();
      await screen.findByText(message);
      await press(/^ok$/i);
    }
    await find('Who is this for?');
    expect(analytics.events(event)).toHaveLength(2);
  });

  test.each(['IN_PROGRESS', 'FAIL'] as const)(
    'a deletion that is %s shows at once, and again at each try',
    async (status) => {
      add('Ada');
      simulatedHealthData.addDeletion('person-Ada', 'ALL_DATA', status);
      simulatedHealthData.addDeletion('person-maya', 'ALL_DATA', 'SUCCESS');
      await startAtSelection();
      await press('Ada', 'radio');

      for (let tries = 0; tries < 2; tries++) {
        await next();
        await screen.findByText('Data is still being deleted');
        await press(/^ok$/i);
      }
      expect(personsOf('maya').at(-1)?.welvixEnrollmentStatus).toBe('ELIGIBLE');

      await goBack('Who is this for?');
      await choosePerson('Maya');
      await next('Your height');
      expectChosen({ id: 'person-maya' });
    },
  );

  test('at the limit nobody is added', async () => {
    for (let count = 1; count < MAX_PERSONS; count++) add(`Guest ${count}`);
    await startAtSelection();
    await chooseNewcomer('Ada');
    await next();

    await screen.findByText(/as many profiles as it can hold/);
    expect([chosenPerson(), savedProfile()]).toEqual([null, null]);
    expect(screen.queryByText(SERVICE_TOAST)).toBeNull();
  });

  test('somebody under 13 gets no "Next" until the date is mended', async () => {
    simulatedPhone.startOnboardingAt('birthday');
    await start('Your birthday');
    await pickBirthday('2012-06-14');
    await screen.findByText(/at least 13 years old/);
    await userEvent.click(screen.getByTestId('birthdayRequirementButton'));
    await screen.findByRole('button', { name: /^Birth date/ });
    expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();

    await pickBirthday('2012-06-13');
    await next('Your height');
  });
});

describe('failures', () => {
  test('a list that fails can be loaded again', async () => {
    simulatedPhone.startOnboardingAt('person');
    registry.refuse(503);
    await start('Something went wrong');
    screen.getByRole('button', { name: 'Sign out' });

    registry.recover();
    await press('Try again');
    await screen.findByRole('radio', { name: 'Maya' });
  });

  test('a deletion check that has failed is made again', async () => {
    await startAtSelection();
    simulatedCloud.service('healthData').refuse(400);
    await choosePerson('Maya');
    await screen.findByText(SERVICE_TOAST);

    simulatedCloud.service('healthData').recover();
    await next('Your height');
  });

  test('a person is created once, whatever fails on the way', async () => {
    await startAtSelection();
    await chooseNewcomer('Ada');
    act(() => network.goOffline());
    await next();
    await screen.findByText(NETWORK_TOAST);

    act(() => network.goOnline());
    steps.refuse('KeyValueStore.setItem oobe:chosenPerson');
    await next();
    await waitFor(() =>
      expect(analytics.events('pg_pcs__service_error_toast_shown')).not.toEqual([]),
    );

    steps.recover('KeyValueStore.setItem oobe:chosenPerson');
    await next('Your height');
    expect(personsOf('maya').map(({ name }) => name)).toEqual(['Maya', 'Ada']);
  });

  test('a full phone is told of, and goes on once it has room', async () => {
    await startAtSelection();
    await typeName('Ada');
    storage.setFailing(true);
    await next();
    await screen.findByText(/^Your phone is full/);

    storage.setFailing(false);
    await next('A little about you');
  });

  test('a registered person moves on by themselves when the network is back', async () => {
    await startAtSelection();
    await choosePerson('Maya');
    await waitFor(() => expect(deletionChecks()).toHaveLength(1));
    act(() => network.goOffline());
    await next();
    await screen.findByText(NETWORK_TOAST);

    act(() => network.goOnline());
    await find('Your height');
  });

  test('after a restart without a network the birthday is saved, and the toast says why it stays', async () => {
    simulatedPhone.startOnboardingAt('birthday');
    network.goOffline();
    await start('Your birthday');
    await next();

    await screen.findByText(NETWORK_TOAST);
    expect(savedProfile()).toMatchObject({ birthMonth: 1, birthDay: 1 });
  });
});

test('testers can skip to home, and people in the store build cannot', async () => {
  await startAtSelection();
  await choosePerson('Maya');
  await press(/^Skip set-up/);
  await screen.findByRole('tablist');
  expect(storage.get('oobe:skipOobeStatus')).toBe('Skipped');

  simulatedPhone.reset({ onboardingAt: 'birthday' });
  simulatedPhone.build.setType('store');
  await start('Your birthday');
  await next('Your height');
  expect(screen.queryByTestId('skipOobePairingButton')).toBeNull();
});
