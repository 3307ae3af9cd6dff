import { v4 as createUuid } from 'uuid';

import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

let instance: WorkflowInstanceManager | undefined;

/** Gives each workflow a random id for its metrics, which outlasts restarts until it is reset. */
export class WorkflowInstanceManager {
  private readonly memoryCache = new Map<string, string>();
  /**
   * Has calls run in turn, so that two first calls share one id, and a call after a reset never
   * reads the old one.
   */
  private readonly inTurn = createSerialQueue();

  static getInstance(): WorkflowInstanceManager {
    instance ??= new WorkflowInstanceManager();
    return instance;
  }

  /** The workflow's name is also the storage key. Rejects only if a new id can't be stored. */
  getWorkflowId(name: string): Promise<string> {
    return this.inTurn(async () => {
      const id = this.memoryCache.get(name) ?? (await readOrCreateId(name));
      this.memoryCache.set(name, id);
      return id;
    });
  }

  resetWorkflowId(name: string): Promise<void> {
    return this.inTurn(() => {
      this.memoryCache.delete(name);
      return RivuzePersistentStorage.removeItem(name);
    });
  }
}

async function readOrCreateId(name: string): Promise<string> {
  const stored = await RivuzePersistentStorage.getItem(name).catch(() => null);
  if (stored) return stored;

  const id = createUuid();
  await RivuzePersistentStorage.setItem(name, id);
  return id;
}
