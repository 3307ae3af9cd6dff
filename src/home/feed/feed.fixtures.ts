import type { DomainManifest } from '#core/manifest';
import type { PresentableDataListener, RegisteredCard } from '#home/contract';
import { simulatedPhone } from '#simulator/phone';

import { defaultRemoteConfig, type LoadedSlots } from './index';

export const cardOf = (key: string): RegisteredCard => ({
  key,
  slotType: 'feed',
  component: () => null,
  loadsAtOnce: true,
});

/** A domain with one card, whose key is its name. */
export function domainOf(
  name: string,
  operations: Partial<PresentableDataListener>,
): DomainManifest {
  const homePageUpdateListener: PresentableDataListener = {
    name,
    async *registerPresentableData() {
      yield [cardOf(name)];
    },
    async *loadPresentableData() {
      yield [];
    },
    ...operations,
  };
  return { name, pages: {}, debugPages: {}, homePageUpdateListener };
}

export const countCards = (slots: LoadedSlots) => [...slots.values()].flat().length;

export function publishConfig(changes: object): void {
  const document = { ...defaultRemoteConfig, ...changes };
  simulatedPhone.remoteConfiguration.setDocument('RivuzeHomePage-1.0', document);
}
