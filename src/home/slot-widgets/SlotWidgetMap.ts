import { stableStringify } from '#presentation/client';

export interface SlotKey {
  pageId: string;
  slotName: string;
}

/** Of a slot's whole result too: only its page and its name count. */
const toKeyText = ({ pageId, slotName }: SlotKey) => stableStringify({ pageId, slotName });

/** A map whose keys are compared by what they say. */
export class SlotWidgetMap<Value> {
  private readonly entries = new Map<string, Value>();

  constructor(pairs: Iterable<readonly [SlotKey, Value]> = []) {
    for (const [key, value] of pairs) this.set(key, value);
  }

  get(key: SlotKey): Value | undefined {
    return this.entries.get(toKeyText(key));
  }

  set(key: SlotKey, value: Value): void {
    this.entries.set(toKeyText(key), value);
  }

  /** In the order in which their keys first came. */
  values(): Value[] {
    return [...this.entries.values()];
  }

  toString(): string {
    return stableStringify([...this.entries]);
  }
}
