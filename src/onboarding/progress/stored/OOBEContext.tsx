/*
 * Gives components a typed view of the shared onboarding data. A change goes from updateOOBEData
 * into the shared object, whose change signal makes the provider parse it again and pass new
 * groups down. The state here is a parsed copy, so a write has to go through the shared object.
 */
import { createContext, use, useEffect, useState, type PropsWithChildren } from 'react';
import * as v from 'valibot';

import { saveOobeData, sharedOobeData, sharedOobeDataChanges } from './sharedOobeData';

const optionalFields = <Entries extends v.ObjectEntries>(entries: Entries) =>
  v.partial(v.object(entries));

/** The shared data, grouped by field. Unreadable groups count as empty. */
const Groups = v.object({
  pairingInformation: v.fallback(
    optionalFields({ bottomSheetTryAgainCounterValue: v.number(), requiresReset: v.boolean() }),
    {},
  ),
  pairingDeviceInformation: v.fallback(
    optionalFields({ serialNumber: v.string(), deviceType: v.string() }),
    {},
  ),
});

type OOBEContextData = v.InferOutput<typeof Groups>;

interface OOBEContextDataChange {
  group: keyof OOBEContextData;
  key: PropertyKey;
  value: unknown;
}

/**
 * Each parse builds a new object. React therefore sees a change, although sharedOobeData itself is
 * changed in place.
 */
const readGroups = (): OOBEContextData => v.parse(Groups, sharedOobeData);

const OOBEContext = createContext<OOBEContextData>({
  pairingInformation: {},
  pairingDeviceInformation: {},
});

export function createOOBEContextDataChange<
  Group extends keyof OOBEContextData,
  Key extends keyof OOBEContextData[Group],
>(group: Group, key: Key, value: OOBEContextData[Group][Key]): OOBEContextDataChange {
  return { group, key, value };
}

/** Applies changes at once, and resolves when they are stored. It never rejects. */
export function updateOOBEData(changes: readonly OOBEContextDataChange[]): Promise<void> {
  const groups = readGroups();
  // Each change builds on the one before, so two changes to one group in the same call both
  // survive.
  for (const { group, key, value } of changes) groups[group] = { ...groups[group], [key]: value };
  // Only the groups named in the changes are handed on, so the rest of the shared data isn't
  // touched.
  return saveOobeData(Object.fromEntries(changes.map(({ group }) => [group, groups[group]])));
}

/** Provides the shared data to the whole onboarding stack. */
export function OOBEContextProvider({ children }: PropsWithChildren) {
  const [groups, setGroups] = useState(readGroups);

  useEffect(() => {
    const subscription = sharedOobeDataChanges.subscribe(() => setGroups(readGroups()));
    return () => subscription.unsubscribe();
  }, []);

  return <OOBEContext value={groups}>{children}</OOBEContext>;
}

export function useOOBEContext(): OOBEContextData {
  return use(OOBEContext);
}
