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
 * `ClientSideAPIExecutionTimeoutError` or `UnknownApiClientError`, and is never tried again. Once
 * its person has left, that is a `PersonChangedError`.
 */
export class MorvaClient extends ApiClient {
  protected readonly apiName = 'MorvaClient';
  protected readonly loggingTag = 'Privacy.MorvaClient';
  private readonly writeQueue = createPersonMemory(createSerialQueue);

  static getInstance(): MorvaClient {
    instance ??= new MorvaClient();
    return instance;
  }

  /** Always from the service. */
  getPrivacySettings(): Promise<PrivacySettings> {
    return this.callAPIOperation(
      'getPrivacySettings',
      async () => (await queryMorva(QueryPrivacySettings)).getPrivacySettings,
    );
  }

  /** Replaces the whole record, and answers it as stored. */
  createOrUpdateFullPrivacySettings(settings: PrivacySettings): Promise<PrivacySettings> {
    return this.inTurn(() => this.writeSettings('createOrUpdateFullPrivacySettings', settings));
  }

  /** Changes one setting and keeps the others. Changes made at once are written one after another. */
  createOrUpdatePrivacySettings(
    name: keyof PrivacySettings,
    value: boolean,
  ): Promise<PrivacySettings> {
    return this.inTurn(async () => {
      const settings = { ...(await this.getPrivacySettings()), [name]: value };
      return this.writeSettings('createOrUpdatePrivacySettings', settings);
    });
  }

  /** Resolves when the service has accepted it. */
  async startDataDeletionExecution(input: StartDataDeletionInput): Promise<void> {
    await this.callAPIOperation('startDataDeletionExecution', () =>
      mutateMorva(MutationStartDataDeletion, input),
    );
  }

  /** How the deletions stand of any of the account's persons, whoever is current. */
  getDeletionStatuses(personId: string) {
    return this.listDeletions(personId, QueryDeletionStatuses);
  }

  /** Which they are, as far as the service tells. */
  getDataDeletionExecutions(personId: string) {
    return this.listDeletions(personId, QueryDataDeletionExecutions);
  }

  getDataDeletionStatus<Status>(query: Query<{ getDataDeletionStatus: Status }>): Promise<Status> {
    return this.callAPIOperation(
      'getDataDeletionStatus',
      async () => (await queryMorva(query)).getDataDeletionStatus,
    );
  }

  /** That of the health data client, through which this one asks. */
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

  /** A change that is still waiting when the person changes must not become the next one's. */
  private inTurn(write: () => Promise<PrivacySettings>): Promise<PrivacySettings> {
    const ensureSamePerson = createPersonCheck();
    return this.writeQueue.get()(() => {
      ensureSamePerson();
      return write();
    });
  }
}
