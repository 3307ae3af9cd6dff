import * as v from 'valibot';

/** A member of the account's household, with health data of their own. */
export interface Person {
  id: string;
  name: string;
  /**
   * The person's status. With "ENROLLED" and "ELIGIBLE", they can become the current person. Any
   * other value counts as ineligible.
   */
  welvixEnrollmentStatus: 'ENROLLED' | 'ELIGIBLE' | 'INELIGIBLE_CHILD_ACTOR' | (string & {});
}

const Text = v.pipe(v.string(), v.nonEmpty());

export const PersonSchema: v.GenericSchema<unknown, Person> = v.object({
  id: Text,
  name: Text,
  welvixEnrollmentStatus: v.string(),
});
