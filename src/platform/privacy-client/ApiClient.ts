import { AnswerDroppedError } from '#platform/authentication';
import {
  describeError,
  isKnownToBeOffline,
  Log,
  NonTimeout,
  toError,
  withTimeLimit,
} from '#platform/utilities';

import {
  ClientSideAPIExecutionTimeoutError,
  NetworkDisconnectedError,
  UnknownApiClientError,
} from './errors';

type ApiLogger = Pick<typeof Log, 'info' | 'warn'>;

/**
 * Runs a service's operations: it logs them, limits their time, and converts their errors to three
 * classes.
 */
export abstract class ApiClient {
  protected abstract readonly apiName: string;
  protected abstract readonly loggingTag: string;
  private readonly logger: ApiLogger;

  constructor(logger: ApiLogger = Log) {
    this.logger = logger;
  }

  protected executeAPICall<Result>(
    operation: () => Promise<Result>,
    limitMs = NonTimeout,
  ): Promise<Result> {
    const tooLate = () => new ClientSideAPIExecutionTimeoutError(`No answer in ${limitMs} ms.`);
    return withTimeLimit(operation(), limitMs, tooLate);
  }

  protected async callAPIOperation<Result>(
    name: string,
    operation: () => Promise<Result>,
    limitMs?: number,
  ): Promise<Result> {
    const { apiName, loggingTag, logger } = this;
    logger.info(loggingTag, `Executing a '${name}' operation in ${apiName}`);
    try {
      const result = await this.executeAPICall(operation, limitMs);
      logger.info(loggingTag, `Received a successful response from ${apiName} '${name}' operation`);
      return result;
    } catch (failure) {
      // The person has left, so there is nobody to tell about the failure.
      if (failure instanceof AnswerDroppedError) throw failure;
      throw await this.classifyFailure(name, failure);
    }
  }

  private async classifyFailure(name: string, failure: unknown): Promise<Error> {
    const { apiName } = this;
    const warn = (message: string) => this.logger.warn(this.loggingTag, message);

    if (await isKnownToBeOffline()) {
      warn(
        `Received a Network Disconnected error while trying to execute ${apiName} '${name}' operation`,
      );
      return new NetworkDisconnectedError('The phone has no internet connection.', failure);
    }
    if (failure instanceof ClientSideAPIExecutionTimeoutError) {
      warn(
        `Received a client side timeout error since ${apiName} took too long to respond to '${name}' operation: ${describeError(failure)}`,
      );
      return failure;
    }
    warn(
      `Received an error response from ${apiName} '${name}' operation: ${describeError(failure)}`,
    );
    return new UnknownApiClientError(toError(failure).message, failure);
  }
}
