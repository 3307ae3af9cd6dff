import type { Person } from '#platform/persons';

/** The person who was chosen on the selection page. The birthday page registers them. */
export type PersonChoice =
  | {
      Birthday_personRegistrationType: 'Create';
      Birthday_name: string;
      /** The account's persons, in case a new name already exists. */
      Birthday_persons: readonly Person[];
    }
  | { Birthday_personRegistrationType: 'Enroll'; Birthday_person: Person };

/** Reads the choice from a page's parameters. Undefined after a restart. */
export function readChoice(params: Partial<PersonChoice>): PersonChoice | undefined {
  return isChoice(params) ? params : undefined;
}

function isChoice(params: Partial<PersonChoice>): params is PersonChoice {
  return params.Birthday_personRegistrationType !== undefined;
}
