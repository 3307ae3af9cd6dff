import type { FunctionComponent, PropsWithChildren } from 'react';

import type { SlotId2SlotIdx } from './FederatedSection';
import { SettingsMenu } from './SettingsMenu';
import { SettingsSlot, type SettingsSlotProps } from './SettingsSlot';

/** The slots of each page, in the order in which they appear. */
export type SettingsMenuManifest = Readonly<Record<string, readonly string[]>>;

/**
 * Creates menus whose page ids and slot names are checked by the compiler. Call both functions at
 * module level:
 *
 *     const Menu = parseTypesafeSettingsMenuManifest({ Band: ['Card', 'Rows'] }).forPageId('Band');
 *
 *     <Menu>
 *       <FederatedSection slotId2SlotIdx={Menu.slotId2SlotIdx}>
 *         <Menu.Slot slotName="Card" />
 */
export function parseTypesafeSettingsMenuManifest<const Manifest extends SettingsMenuManifest>(
  manifest: Manifest,
) {
  function forPageId<PageId extends keyof Manifest & string>(pageId: PageId) {
    const Slot: FunctionComponent<SettingsSlotProps<Manifest[PageId][number]>> = SettingsSlot;
    const slotId2SlotIdx: SlotId2SlotIdx = new Map(
      manifest[pageId]?.map((slotName, index) => [slotName, index]),
    );

    function Menu({ children }: PropsWithChildren<{ pageId?: PageId }>) {
      return <SettingsMenu pageId={pageId}>{children}</SettingsMenu>;
    }

    return Object.assign(Menu, { pageId, Slot, slotId2SlotIdx });
  }

  return { manifest, forPageId };
}
