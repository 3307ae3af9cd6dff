import * as v from 'valibot';

const Partner = v.object({
  id: v.string(),
  name: v.string(),
  iconUrl: v.fallback(v.optional(v.string()), undefined),
});
export type Partner = v.InferOutput<typeof Partner>;

export const PartnerLinkStatus = v.object({
  isLinked: v.boolean(),
  partner: Partner,
  /** What a linked partner has been granted. */
  entitlements: v.nullish(v.array(v.object({ entitlement: v.string() })), []),
  /** ISO 8601. */
  linkCreatedDate: v.fallback(v.optional(v.string()), undefined),
});
export type PartnerLinkStatus = v.InferOutput<typeof PartnerLinkStatus>;

export const PartnerLinkInfo = v.object({
  partnerId: v.string(),
  /** The partner's own names for what it asks for, in the order in which they are shown. */
  entitlements: v.array(v.string()),
  /** From those names to our identifiers. */
  entitlementMappings: v.pipe(
    v.record(v.string(), v.string()),
    v.transform((mappings) => new Map(Object.entries(mappings))),
  ),
  hasHistoricalDataAccess: v.boolean(),
  daysOfHistoricalDataAccess: v.nullish(v.pipe(v.number(), v.integer()), 0),
});
export type PartnerLinkInfo = v.InferOutput<typeof PartnerLinkInfo>;
