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
  /** The data that a linked partner may read. */
  entitlements: v.nullish(v.array(v.object({ entitlement: v.string() })), []),
  /** When the link was created, in ISO 8601. */
  linkCreatedDate: v.fallback(v.optional(v.string()), undefined),
});
export type PartnerLinkStatus = v.InferOutput<typeof PartnerLinkStatus>;

export const PartnerLinkInfo = v.object({
  partnerId: v.string(),
  /**
   * The data that the partner asks for, by the partner's own names and in the order in which they
   * show.
   */
  entitlements: v.array(v.string()),
  /** Our identifiers for the partner's names. */
  entitlementMappings: v.pipe(
    v.record(v.string(), v.string()),
    v.transform((mappings) => new Map(Object.entries(mappings))),
  ),
  hasHistoricalDataAccess: v.boolean(),
  daysOfHistoricalDataAccess: v.nullish(v.pipe(v.number(), v.integer()), 0),
});
export type PartnerLinkInfo = v.InferOutput<typeof PartnerLinkInfo>;
