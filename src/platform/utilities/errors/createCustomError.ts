/** The name is part of the type, or `instanceof` one class would rule out all the others. */
export type CustomErrorClass<Name extends string = string> = new (
  message?: string,
  cause?: unknown,
) => Error & { name: Name };

/** A new error class, whose instances carry this name. Tell them apart with `instanceof`. */
export function createCustomError<Name extends string>(name: Name): CustomErrorClass<Name> {
  return class extends Error {
    override name: Name = name;

    constructor(message?: string, cause?: unknown) {
      super(message, cause === undefined ? undefined : { cause });
    }
  };
}
