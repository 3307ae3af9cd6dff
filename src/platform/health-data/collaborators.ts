import { Authentication } from '#platform/authentication';
import { Log } from '#platform/utilities';

export interface Collaborators {
  authentication: Pick<typeof Authentication, 'getAccessToken' | 'invalidateTokenCache'>;
  logger: Pick<typeof Log, 'error'>;
  isInternetReachable: boolean;
}

/** The functions that the links use. Start-up sets them. Earlier operations also work without. */
export const collaborators: Collaborators = {
  authentication: Authentication,
  logger: Log,
  isInternetReachable: true,
};

export function logError(message: string): void {
  collaborators.logger.error('MeshLineClient', message);
}
