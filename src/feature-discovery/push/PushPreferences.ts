import * as v from 'valibot';

const EndpointSettingsSchema = v.object({
  /** Whether the phone shows none of the application's notices. */
  globalOptOut: v.boolean(),
  locale: v.string(),
  timeZone: v.string(),
  /** The devices' type ids. */
  lastKnownAttachedOrvelDevices: v.array(v.string()),
});

/** The preferences. Unknown fields are kept, and sent back to the service. */
export const PushPreferencesSchema = v.looseObject({
  permissionAttributes: v.looseObject({
    inferredNotificationOptInCategories: v.looseObject({ thingsToTry: v.boolean() }),
  }),
  endpointSettings: EndpointSettingsSchema,
});

export type EndpointSettings = v.InferOutput<typeof EndpointSettingsSchema>;
export type PushPreferences = v.InferOutput<typeof PushPreferencesSchema>;

interface PushEvent {
  eventType: 'oobe.complete';
  /** The time in epoch seconds, with a fraction. */
  timeStamp: number;
  attributes: Record<string, string>;
  metrics: Record<string, number>;
}

/** Events by their ids, so that the service counts them only once if a request is repeated. */
export type PushEvents = Record<string, PushEvent>;

export function buildPreferences(
  told: PushPreferences | undefined,
  thingsToTry: boolean,
  endpointSettings: EndpointSettings,
): PushPreferences {
  const attributes = told?.permissionAttributes;
  return {
    ...told,
    permissionAttributes: {
      ...attributes,
      inferredNotificationOptInCategories: {
        ...attributes?.inferredNotificationOptInCategories,
        thingsToTry,
      },
    },
    endpointSettings,
  };
}

/**
 * Whether two preferences are equal. They are parsed first, so that their fields have the same
 * order.
 */
export function arePreferencesEqual(one: PushPreferences, other: PushPreferences): boolean {
  const asText = (value: PushPreferences) => JSON.stringify(v.parse(PushPreferencesSchema, value));
  return asText(one) === asText(other);
}
