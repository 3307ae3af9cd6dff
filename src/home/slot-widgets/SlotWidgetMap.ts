import { stableStringify } from '#presentation/client';

export interface SlotKey {
  pageId: string;
  slotName: string;
}

/**
 * The text by which slots are compared. Only the page and the name count, even if the key has more
 * fields.
 */
const toKeyText = ({ pageId, slotName }: SlotKey) => stableStringify({ pageId, slotName });

/** A map whose keys are compared by their content. */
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

  /** The values, in the order in which their keys first came. */
  values(): Value[] {
    return [...this.entries.values()];
  }

  toString(): string {
    return stableStringify([...this.entries]);
  }
}
