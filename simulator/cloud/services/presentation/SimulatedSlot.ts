import type { Person } from '#simulator/people';

export interface WireRecord {
  namespace: string;
  name: string;
  version: number;
  [field: string]: unknown;
}

/** A widget. With `rawPayload`, that text is sent instead of the record's. */
export type SimulatedWidget = WireRecord & { rawPayload?: string };

export interface SlotRequest {
  person: Pick<Person, 'id' | 'name'>;
  customMetadata: Readonly<Record<string, string>>;
}

/** One slot of one page: a file in `slots/`, and a line in the list there. */
export interface SimulatedSlot {
  pageId: string;
  slotName: string;
  /** Who fills the slot. It's "Server", unless another is named. */
  slotSource?: 'Client' | 'Server' | 'ClientAndServer';
  /**
   * The slot's widgets. The service leaves out those that are newer than the caller's announced
   * schemas.
   */
  widgets(request: SlotRequest): readonly SimulatedWidget[];
}
