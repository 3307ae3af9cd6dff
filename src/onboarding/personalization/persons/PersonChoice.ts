import type { Person } from '#platform/persons';

/** Whom the selection page has chosen. The birthday page registers them. */
export type PersonChoice =
  | {
      Birthday_personRegistrationType: 'Create';
      Birthday_name: string;
      /** The account's persons, for a name that turns out to be taken. */
      Birthday_persons: readonly Person[];
    }
  | { Birthday_personRegistrationType: 'Enroll'; Birthday_person: Person };

/** What a page's parameters hold: nothing, after a restart. */
export function readChoice(params: Partial<PersonChoice>): PersonChoice | undefined {
  return isChoice(params) ? params : undefined;
}

function isChoice(params: Partial<PersonChoice>): params is PersonChoice {
  return params.Birthday_personRegistrationType !== undefined;
}
