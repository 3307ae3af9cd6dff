import { Authentication } from '#platform/authentication';
import { Log } from '#platform/utilities';

export interface Collaborators {
  authentication: Pick<typeof Authentication, 'getAccessToken' | 'invalidateTokenCache'>;
  logger: Pick<typeof Log, 'error'>;
  isInternetReachable: boolean;
}

/** What the links lean on. Start-up sets them; an operation that comes earlier works all the same. */
export const collaborators: Collaborators = {
  authentication: Authentication,
  logger: Log,
  isInternetReachable: true,
};

export function logError(message: string): void {
  collaborators.logger.error('MeshLineClient', message);
}
