/** Thrown when the data delivery service has refused, or its answer can't be read. */
export class DdsError extends Error {
  override readonly name = 'DdsError';
  readonly statusCode: number;

  constructor(message: string, statusCode: number) {
    super(message);
    this.statusCode = statusCode;
  }
}
