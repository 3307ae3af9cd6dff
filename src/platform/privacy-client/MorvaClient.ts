import { createPersonCheck, createPersonMemory } from '#platform/authentication';
import {
  createTemporaryMeshLineClientForPersonId,
  meshLineClient,
  type Query,
} from '#platform/health-data';
import { createSerialQueue } from '#platform/utilities';

import { ApiClient } from './ApiClient';
import {
  MutationStartDataDeletion,
  QueryDataDeletionExecutions,
  QueryDeletionStatuses,
  type StartDataDeletionInput,
} from './dataDeletion';
import { MORVA_CLIENT_SIDE_TIMEOUT_MS, mutateMorva, queryMorva } from './morvaRequests';
import {
  MutationPrivacySettings,
  QueryPrivacySettings,
  type PrivacySettings,
} from './privacySettings';

let instance: MorvaClient | undefined;

/**
 * The profile and privacy service. An operation fails with `NetworkDisconnectedError`,
 * `ClientSideAPIExecutionTimeoutError` or `UnknownApiClientError`, and is never repeated. If its
 * person has left, the error is a `PersonChangedError`.
 */
export class MorvaClient extends ApiClient {
  protected readonly apiName = 'MorvaClient';
  protected readonly loggingTag = 'Privacy.MorvaClient';
  private readonly writeQueue = createPersonMemory(createSerialQueue);

  static getInstance(): MorvaClient {
    instance ??= new MorvaClient();
    return instance;
  }

  /** Reads the privacy settings, always from the service. */
  getPrivacySettings(): Promise<PrivacySettings> {
    return this.callAPIOperation(
      'getPrivacySettings',
      async () => (await queryMorva(QueryPrivacySettings)).getPrivacySettings,
    );
  }

  /** Replaces all settings, and answers them as stored. */
  createOrUpdateFullPrivacySettings(settings: PrivacySettings): Promise<PrivacySettings> {
    return this.inTurn(() => this.writeSettings('createOrUpdateFullPrivacySettings', settings));
  }

  /**
   * Changes one setting and keeps the others. Simultaneous changes are written one after another.
   */
  createOrUpdatePrivacySettings(
    name: keyof PrivacySettings,
    value: boolean,
  ): Promise<PrivacySettings> {
    return this.inTurn(async () => {
      const settings = { ...(await this.getPrivacySettings()), [name]: value };
      return this.writeSettings('createOrUpdatePrivacySettings', settings);
    });
  }

  /** Requests a deletion. Resolves when the service has accepted it. */
  async startDataDeletionExecution(input: StartDataDeletionInput): Promise<void> {
    await this.callAPIOperation('startDataDeletionExecution', () =>
      mutateMorva(MutationStartDataDeletion, input),
    );
  }

  /** The states of the deletions for any of the account's persons, even if they aren't current. */
  getDeletionStatuses(personId: string) {
    return this.listDeletions(personId, QueryDeletionStatuses);
  }

  /** The deletions themselves, as far as the service lists them. */
  getDataDeletionExecutions(personId: string) {
    return this.listDeletions(personId, QueryDataDeletionExecutions);
  }

  getDataDeletionStatus<Status>(query: Query<{ getDataDeletionStatus: Status }>): Promise<Status> {
    return this.callAPIOperation(
      'getDataDeletionStatus',
      async () => (await queryMorva(query)).getDataDeletionStatus,
    );
  }

  /** Clears the cache of the health data client, which this one uses. */
  clearCache(): Promise<void> {
    return meshLineClient.clearStore();
  }

  protected override callAPIOperation<Result>(
    name: string,
    operation: () => Promise<Result>,
    limitMs = MORVA_CLIENT_SIDE_TIMEOUT_MS,
  ): Promise<Result> {
    return super.callAPIOperation(name, operation, limitMs);
  }

  private listDeletions<Executions>(
    personId: string,
    query: Query<{ getDataDeletionExecutions: Executions }>,
  ): Promise<Executions> {
    return this.callAPIOperation('getDataDeletionExecutions', async () => {
      const client = createTemporaryMeshLineClientForPersonId(personId);
      return (await queryMorva(query, client)).getDataDeletionExecutions;
    });
  }

  private writeSettings(name: string, settings: PrivacySettings): Promise<PrivacySettings> {
    return this.callAPIOperation(
      name,
      async () =>
        (await mutateMorva(MutationPrivacySettings, settings)).createOrUpdatePrivacySettings ??
        settings,
    );
  }

  /**
   * Writes take turns. If the person changes, one that is still waiting must not affect the next
   * person.
   */
  private inTurn(write: () => Promise<PrivacySettings>): Promise<PrivacySettings> {
    const ensureSamePerson = createPersonCheck();
    return this.writeQueue.get()(() => {
      ensureSamePerson();
      return write();
    });
  }
}
