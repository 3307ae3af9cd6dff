/**
 * A class of errors. The name is part of the type. Otherwise, an `instanceof` for one class would
 * exclude all others.
 */
export type CustomErrorClass<Name extends string = string> = new (
  message?: string,
  cause?: unknown,
) => Error & { name: Name };

/** Creates an error class with this name. Distinguish its instances with `instanceof`. */
export function createCustomError<Name extends string>(name: Name): CustomErrorClass<Name> {
  return class extends Error {
    override name: Name = name;

    constructor(message?: string, cause?: unknown) {
      super(message, cause === undefined ? undefined : { cause });
    }
  };
}
