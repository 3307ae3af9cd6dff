import * as v from 'valibot';

import { SETTING_NAMES } from '#settings/stored';

const AttributesSchema = v.record(v.string(), v.string());

const NocturoActionSchema = v.object({
  type: v.literal('StoreNocturoSettings'),
  data: v.object({ key: v.string(), value: v.optional(v.unknown()) }),
});

export const ToggleActionSchema = v.variant('type', [
  v.object({ type: v.literal('StoreSettings'), key: v.picklist(SETTING_NAMES) }),
  v.object({
    type: v.literal('Analytics'),
    data: v.object({
      name: v.string(),
      /** The attributes for each value of the toggle. */
      attributes: v.object({ true: AttributesSchema, false: AttributesSchema }),
      metrics: v.optional(v.record(v.string(), v.number())),
    }),
  }),
  NocturoActionSchema,
]);

/** What a toggle does after it has changed. */
export type ToggleAction = v.InferOutput<typeof ToggleActionSchema>;

export type StoreNocturoSettingsAction = v.InferOutput<typeof NocturoActionSchema>;
