/*
 * Keeps the persons of an account's household and lets them be listed, added, renamed and
 * enrolled. Each route takes the account from the bearer token and looks for persons only within
 * that account. Input that breaks a rule is answered with 400 and a code, while an unknown person
 * ends the route through a thrown `Refusal`. Renaming and enrolling both end in `store`, which
 * replaces the person and answers with the new record.
 */
import * as v from 'valibot';

import { addPerson, personsOf, replacePerson, type Person } from '#simulator/people';

import { json, Refusal } from '../serving/answers';
import { changesNothing } from '../serving/changes';
import { requireToken } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Route, Service } from '../serving/Service';

const HOST = 'persons.simulated.test';

export const MAX_PERSONS = 6;

/**
 * Needs at least one character that isn't white space, and has at most 50 in all, with outer
 * spaces counted.
 */
const Name = v.pipe(v.string(), v.regex(/\S/), v.maxLength(50));

const refuse = (code: string) => json({ code }, 400);

function requireAccountId({ headers }: Request): string {
  const token = headers.get('authorization')?.replace(/^Bearer /, '') ?? null;
  return requireToken(token, 'account').accountId;
}

/**
 * Returns the refusal instead of throwing it, and undefined if the name will do, so callers can go
 * on with `??` or an `if`. Case doesn't count: "maya" is taken if there is a "Maya".
 */
function refuseName(name: string, others: readonly Person[]): Response | undefined {
  if (!v.is(Name, name)) return refuse('INVALID_INPUT');
  const isTaken = others.some((other) => other.name.toLowerCase() === name.toLowerCase());
  return isTaken ? refuse('DUPLICATE_NAME') : undefined;
}

function requireMember(accountId: string, personId: string | undefined): Person {
  const person = personsOf(accountId).find(({ id }) => id === personId);
  if (!person) throw new Refusal(404, 'The account has no such person.');
  return person;
}

function store(accountId: string, person: Person): Response {
  replacePerson(accountId, person);
  return json(person);
}

/**
 * Makes the handlers for both enrolling and leaving, which differ only in the status they set. A
 * person whose status begins with `INELIGIBLE` can do neither.
 */
function setEnrollment(welvixEnrollmentStatus: 'ENROLLED' | 'ELIGIBLE'): Route {
  return (request, { personId }) => {
    const accountId = requireAccountId(request);
    const person = requireMember(accountId, personId);
    if (person.welvixEnrollmentStatus.startsWith('INELIGIBLE')) return refuse('INVALID_INPUT');
    return store(accountId, { ...person, welvixEnrollmentStatus });
  };
}

/** The registry of each account's household. */
export const persons = {
  host: HOST,
  settings: { personsEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'GET /persons': (request) =>
      json({ persons: personsOf(requireAccountId(request)) }),

    /** @invented */ 'POST /persons': async (request) => {
      const accountId = requireAccountId(request);
      const { name, requestId } = await readBody(
        request,
        v.object({ name: v.string(), requestId: v.string() }),
      );
      // The same account and `requestId` give the same id, which is how a repeated request finds
      // the person it made before.
      const id = `person-${accountId}-${requestId}`;
      const household = personsOf(accountId);

      // Has to come before the checks below. A repeated request would otherwise be refused as
      // `DUPLICATE_NAME` because of the very person it made.
      const createdBefore = household.find((person) => person.id === id);
      if (createdBefore) {
        changesNothing(request);
        return json(createdBefore);
      }

      const refusal = refuseName(name, household);
      if (refusal) return refusal;
      // A household of five may grow to six; with six, the next person is refused.
      if (household.length >= MAX_PERSONS) return refuse('TOO_MANY_PERSONS');

      const person: Person = { id, name, welvixEnrollmentStatus: 'ENROLLED' };
      addPerson(accountId, person);
      return json(person, 201);
    },

    /** @invented */ 'PUT /persons/:personId/name': async (request, { personId }) => {
      const accountId = requireAccountId(request);
      const { name } = await readBody(request, v.object({ name: v.string() }));
      const person = requireMember(accountId, personId);
      // Leaves out the person itself, so that "maya" can become "Maya". It compares by identity,
      // so `personsOf` must give the same object here as it gave to `requireMember`.
      const others = personsOf(accountId).filter((other) => other !== person);
      return refuseName(name, others) ?? store(accountId, { ...person, name });
    },

    /** @invented */ 'PUT /persons/:personId/enrollment': setEnrollment('ENROLLED'),
    /** @invented */ 'DELETE /persons/:personId/enrollment': setEnrollment('ELIGIBLE'),
  },
} satisfies Service;
