import { createCustomError } from '#platform/utilities';

/** One entry of an answer's `errors`. */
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

/** How an operation fails. Its message is that of what went wrong. */
export class MeshLineError extends Error {
  override name = 'MeshLineError';
  /** What the service objected to. */
  readonly graphQLErrors: readonly GraphQLErrorEntry[];
  /** Why no GraphQL answer came: no token, no network, a refusal, the time limit. */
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

/** The data hasn't the form that the operation's definition describes. */
export class MalformedAnswerError extends MeshLineError {
  override name = 'MalformedAnswerError';
}

/** The variables haven't the form that the definition describes. Nothing was sent. */
export class InvalidVariablesError extends MeshLineError {
  override name = 'InvalidVariablesError';
}

export const MapTokenMissingError = createCustomError('MapTokenMissingError');
