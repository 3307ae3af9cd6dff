import * as v from 'valibot';

/** Whose token came with the request. */
export interface Caller {
  personId: string;
}

type Resolver = (args: unknown, caller: Caller) => unknown;

/** One topic of the schema. */
export interface Slice {
  /** In the schema language, with `extend type Query` and `extend type Mutation`. */
  types: string;
  /** One for each field that the slice adds to those two. */
  resolvers: Record<string, Resolver>;
}

/**
 * A resolver that gets its arguments parsed. It returns plain objects, with a `__typename` where
 * the field is a union or an interface. What it throws becomes a GraphQL error.
 */
export function resolver<Args>(
  schema: v.GenericSchema<unknown, Args>,
  resolve: (args: Args, caller: Caller) => unknown,
): Resolver {
  return (args, caller) => resolve(v.parse(schema, args), caller);
}

/** Refuses a change from somebody who hasn't seen the latest one. */
export function requireVersion(stored: { version: string }, version: unknown): void {
  if (stored.version === version) return;
  throw new Error(
    'Optimistic locking error, the provided version id does not match the current version',
  );
}
