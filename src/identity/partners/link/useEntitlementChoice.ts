import { useState } from 'react';

import type { PartnerLinkInfo, PartnerLinkStatus } from '../client/records';
import { getString } from '../strings';
import { showToast } from '../toasts';

/** The switches of a partner. For a new link, everything that the partner asks for is on. */
export function useEntitlementChoice(status: PartnerLinkStatus, info: PartnerLinkInfo) {
  const offered = info.entitlements.flatMap((name) => info.entitlementMappings.get(name) ?? []);
  const [saved, setSaved] = useState<ReadonlySet<string>>(
    () => new Set(status.isLinked ? status.entitlements.map((one) => one.entitlement) : offered),
  );
  const [chosen, setChosen] = useState(saved);

  function setEntitled(entitlement: string, isEntitled: boolean) {
    const others = [...chosen].filter((one) => one !== entitlement);
    if (isEntitled) return setChosen(new Set([...others, entitlement]));
    if (others.some((one) => offered.includes(one))) return setChosen(new Set(others));
    showToast(
      'default',
      'third-party-link-page-last-entitlement-toast',
      getString('third_party_entitlement_required'),
    );
  }

  const differs = chosen.size !== saved.size || [...chosen].some((one) => !saved.has(one));
  return {
    chosen,
    setEntitled,
    hasUnsavedChanges: status.isLinked && differs,
    markSaved: () => setSaved(chosen),
  };
}

export type EntitlementChoice = ReturnType<typeof useEntitlementChoice>;
