import * as v from 'valibot';

const EndpointSettingsSchema = v.object({
  /** The phone shows no notices of the application at all. */
  globalOptOut: v.boolean(),
  locale: v.string(),
  timeZone: v.string(),
  /** Device type ids. */
  lastKnownAttachedOrvelDevices: v.array(v.string()),
});

/** Fields that this build doesn't know are kept, and go back to the service. */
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
  /** In epoch seconds, with a fraction. */
  timeStamp: number;
  attributes: Record<string, string>;
  metrics: Record<string, number>;
}

/** By ids of their own, so that the service counts a repeated request's events once. */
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

/** Parsing puts the fields into one order. */
export function arePreferencesEqual(one: PushPreferences, other: PushPreferences): boolean {
  const asText = (value: PushPreferences) => JSON.stringify(v.parse(PushPreferencesSchema, value));
  return asText(one) === asText(other);
}
