import * as v from 'valibot';

/** The account and person whose token came with the request. */
export interface Caller {
  personId: string;
}

type Resolver = (args: unknown, caller: Caller) => unknown;

/** One topic of the schema. */
export interface Slice {
  /**
   * The slice's types in the schema language, with `extend type Query` and `extend type Mutation`.
   */
  types: string;
  /** A resolver for each field that the slice adds to `Query` and `Mutation`. */
  resolvers: Record<string, Resolver>;
}

/** Input that can never be right. Other errors don't mean that the input is wrong. */
export class InvalidInputError extends Error {
  readonly extensions = { code: 'BAD_USER_INPUT' };
}

/**
 * A resolver that gets its arguments parsed. It returns plain objects, with a `__typename` where
 * the field is a union or an interface. What it throws becomes a GraphQL error.
 */
export function resolver<Args>(
  schema: v.GenericSchema<unknown, Args>,
  resolve: (args: Args, caller: Caller) => unknown,
): Resolver {
  return (args, caller) => {
    const parsed = v.safeParse(schema, args);
    if (!parsed.success) throw new InvalidInputError(v.summarize(parsed.issues));
    return resolve(parsed.output, caller);
  };
}

/** Refuses a change from somebody who hasn't seen the latest one. */
export function requireVersion(stored: { version: string }, version: unknown): void {
  if (stored.version === version) return;
  throw new Error(
    'Optimistic locking error, the provided version id does not match the current version',
  );
}
