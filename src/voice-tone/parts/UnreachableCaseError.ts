/** For a value that an exhaustive choice doesn't cover. */
export class UnreachableCaseError extends Error {
  override readonly name = 'UnreachableCaseError';

  constructor(value: never) {
    super(`Unreachable case: ${String(value)}`);
  }
}
