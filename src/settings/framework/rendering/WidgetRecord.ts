export interface WidgetId {
  name: string;
  namespace: string;
  version: number;
}

/** A widget as placements carry it. */
export interface WidgetRecord extends WidgetId {
  /** JSON. */
  payload: string;
}

/** What every payload has. */
export interface WidgetPayload {
  /** Unique within the slot. */
  key: string;
  /** Without effect: the widget's position decides. */
  isSeparatorEnabled?: boolean;
}

export function extractWidgetIdFromWidget({ name, namespace, version }: WidgetId): WidgetId {
  return { name, namespace, version };
}

/** Two ids are equal exactly when these texts are. */
export function printWidgetId({ name, namespace, version }: WidgetId): string {
  return JSON.stringify([namespace, name, version]);
}

/** The maker of a widget's records. */
export function requireCreatePlacementFn<Fields extends object>(id: WidgetId) {
  return (payload: Fields & WidgetPayload): WidgetRecord => ({
    ...id,
    payload: JSON.stringify(payload),
  });
}
