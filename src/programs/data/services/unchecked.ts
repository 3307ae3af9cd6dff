import * as v from 'valibot';

/** Not built yet: each answer needs a schema of its own, as it comes from outside. */
export const unchecked = <Answer>() =>
  v.custom<Answer>((value) => typeof value === 'object' && value !== null);
