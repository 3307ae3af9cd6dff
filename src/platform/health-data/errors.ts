import { createCustomError } from '#platform/utilities';

/** An entry of the `errors` in an answer. */
export interface GraphQLErrorEntry {
  message: string;
  name?: string;
  path?: readonly (string | number)[];
  extensions?: Record<string, unknown>;
}

interface Causes {
  graphQLErrors?: readonly GraphQLErrorEntry[];
  networkError?: Error | null;
}

/** The error of a failed operation. It has the message of its cause. */
export class MeshLineError extends Error {
  override name = 'MeshLineError';
  /** The service's objections. */
  readonly graphQLErrors: readonly GraphQLErrorEntry[];
  /** Why there was no GraphQL answer: no token, no network, a refusal, the time limit. */
  readonly networkError: Error | null;

  constructor(message: string, { graphQLErrors = [], networkError = null }: Causes = {}) {
    super(message);
    this.graphQLErrors = graphQLErrors;
    this.networkError = networkError;
  }
}

/** The service answered with neither data nor errors. */
export class EmptyAnswerError extends MeshLineError {
  override name = 'EmptyAnswerError';
}

/** The data doesn't match the schema in the operation's definition. */
export class MalformedAnswerError extends MeshLineError {
  override name = 'MalformedAnswerError';
}

/** The variables don't match the schema in the operation's definition. Nothing was sent. */
export class InvalidVariablesError extends MeshLineError {
  override name = 'InvalidVariablesError';
}

export const MapTokenMissingError = createCustomError('MapTokenMissingError');
