/*
 * Manages the persons of the signed-in account and the way their identity calls behave. The
 * section picks a person by name and passes the record to a set of controls, which write enrolment
 * to the people store and verification and session to the phone's person authentication. A second
 * picker chooses an identity operation and the error it should fail with once. Without a signed-in
 * account nothing is drawn.
 */
import { MAX_PERSONS } from '#simulator/cloud';
import { addPerson, personsOf, replacePerson, type Person } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Picker, Section, Switch } from '../controls';

const { authentication, personAuthentication } = simulatedPhone;

/**
 * Names for added persons, handed out in this order, skipping those already taken.
 */
const NAMES = ['Theo', 'Ines', 'Ravi', 'Alma', 'Kofi', 'Yuki'];

const ENROLLMENTS = ['ENROLLED', 'ELIGIBLE', 'INELIGIBLE_CHILD_ACTOR', 'INELIGIBLE'] as const;

const OPERATIONS = [
  'signIn',
  'signUp',
  'signUpPrivacyOptOut',
  'respondToChallenge',
  'encryptClaim',
  'updateClaimEditAttributes',
  'updateVerificationType',
  'getClaims',
  'getPcaVerificationType',
  'initiatePinEnrollment',
  'initiatePinVerification',
] as const;

const FAILURES = [
  'NETWORK_ERROR',
  'TIMEOUT',
  'USER_NOT_FOUND',
  'USER_LOCKED_OUT',
  'USER_NOT_SIGNED_IN',
  'USERNAME_EXISTS',
  'SESSION_EXPIRED',
  'SIGN_UP_EXPIRED',
  'DUPLICATE_CLAIM',
  'INVALID_CLAIM',
  'CLAIM_UNREACHABLE',
  'USER_CANCELLED',
  'VERIFICATION_TYPE_NOT_UPDATED',
  'UNKNOWN_ERROR',
] as const;

/**
 * Narrows a string from a control to one of the known options. The parameter type demands at least
 * one option, so the fallback to the first always exists.
 */
function pick<Option extends string>(options: readonly [Option, ...Option[]], picked: string) {
  return options.find((option) => option === picked) ?? options[0];
}

function PersonControls({ accountId, person }: { accountId: string; person: Person }) {
  // These functions are called without their object, so they must not depend on "this".
  const { standings, standingOf, setStanding, signedInPersonId, signIn, endSession } =
    personAuthentication;

  return (
    <>
      <Choice
        label="Enrolment"
        options={[...ENROLLMENTS]}
        value={person.welvixEnrollmentStatus}
        onChange={(status) =>
          replacePerson(accountId, { ...person, welvixEnrollmentStatus: pick(ENROLLMENTS, status) })
        }
      />
      <Choice
        label="Verification"
        options={[...standings]}
        value={standingOf(person.id)}
        onChange={(standing) => setStanding(person.id, pick(standings, standing))}
      />
      <Switch
        label="Has a session"
        isOn={signedInPersonId() === person.id}
        onChange={(isOn) => (isOn ? signIn(person.id) : endSession())}
      />
    </>
  );
}

/**
 * "Nothing" isn't among the failures, so the filter leaves an empty list and failNext gets the
 * operation alone. "TIMEOUT" gives failNext(operation, 'TIMEOUT').
 */
function NextFailure({ operation }: { operation: (typeof OPERATIONS)[number] }) {
  return (
    <Choice
      label="Fails once with"
      options={['Nothing', ...FAILURES]}
      value={personAuthentication.nextFailureOf(operation) ?? 'Nothing'}
      onChange={(picked) =>
        personAuthentication.failNext(operation, ...FAILURES.filter((code) => code === picked))
      }
    />
  );
}

export function PersonsSection() {
  const accountId = authentication.signedInAccount()?.id;
  if (!accountId) return null;

  const persons = personsOf(accountId);
  const names = persons.map(({ name }) => name);
  // Undefined once all six names are in use; the button then adds no one.
  const freeName = NAMES.find((name) => !names.includes(name));

  function add(name: string, toAccountId: string) {
    // The number is the present count plus one: in account "a1" with two persons, the next id is
    // "person-a1-3".
    const id = `person-${toAccountId}-${persons.length + 1}`;
    addPerson(toAccountId, { id, name, welvixEnrollmentStatus: 'ELIGIBLE' });
  }

  return (
    <Section title="Persons" status={`${persons.length} of ${MAX_PERSONS}`}>
      <Picker label="Person" options={names}>
        {(name) => {
          // Names and persons share their order, so the index of one finds the other. A name no
          // longer in the list gives -1 and hence no person, and no controls are drawn.
          const person = persons[names.indexOf(name)];
          return person && <PersonControls accountId={accountId} person={person} />;
        }}
      </Picker>
      <Actions>
        <Action
          label="Add a person"
          disabled={persons.length >= MAX_PERSONS}
          onPress={() => freeName && add(freeName, accountId)}
        />
      </Actions>
      <Switch
        label="Slow verification"
        isOn={personAuthentication.isSignInSlow()}
        onChange={personAuthentication.setSignInSlow}
      />
      <Picker label="Identity call" options={[...OPERATIONS]}>
        {(operation) => <NextFailure operation={pick(OPERATIONS, operation)} />}
      </Picker>
    </Section>
  );
}
