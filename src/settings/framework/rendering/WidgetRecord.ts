export interface WidgetId {
  name: string;
  namespace: string;
  version: number;
}

/** A widget in the form in which placements contain it. */
export interface WidgetRecord extends WidgetId {
  /** The payload as JSON. */
  payload: string;
}

/** The fields of every payload. */
export interface WidgetPayload {
  /** The widget's key, which is unique within the slot. */
  key: string;
  /** This has no effect, as the widget's position decides. */
  isSeparatorEnabled?: boolean;
}

export function extractWidgetIdFromWidget({ name, namespace, version }: WidgetId): WidgetId {
  return { name, namespace, version };
}

/** A text for a widget's id. Two ids are equal exactly if their texts are. */
export function printWidgetId({ name, namespace, version }: WidgetId): string {
  return JSON.stringify([namespace, name, version]);
}

/** Returns the function that creates a widget's records. */
export function requireCreatePlacementFn<Fields extends object>(id: WidgetId) {
  return (payload: Fields & WidgetPayload): WidgetRecord => ({
    ...id,
    payload: JSON.stringify(payload),
  });
}
