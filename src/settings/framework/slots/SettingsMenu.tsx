import {
  createContext,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  type PropsWithChildren,
} from 'react';

import { useAskAgain } from '#platform/loading';
import { Log, useBehaviorSubject } from '#platform/utilities';

import type { SlotPlacement } from '../placements/Placement';
import { SettingsManager } from '../SettingsManager';
import { createMenuState, type MenuState } from './createMenuState';

const MenuContext = createContext<MenuState | undefined>(undefined);

/**
 * Tells the slots inside it on which page they are, and keeps their placements while it's mounted.
 */
export function SettingsMenu({ pageId, children }: PropsWithChildren<{ pageId: string }>) {
  const menu = useMemo(() => createMenuState(pageId), [pageId]);
  return <MenuContext value={menu}>{children}</MenuContext>;
}

function useMenu(): MenuState {
  const menu = useContext(MenuContext);
  if (menu) return menu;

  const message = 'Cannot find SettingsMenu context';
  Log.error('SettingsMenu', message);
  throw new Error(message);
}

/** The slot's placement. Undefined before the first answer, and replaced after each refresh. */
export function useSettingsMenuManagedSlotPlacementState(
  slotName: string,
): SlotPlacement | undefined {
  const { pageId, placementOf, pullLatestPlacementFromSettingsManager } = useMenu();
  const [placement] = useBehaviorSubject(placementOf(slotName));

  const pull = useCallback(
    () => void pullLatestPlacementFromSettingsManager(slotName),
    [slotName, pullLatestPlacementFromSettingsManager],
  );

  useLayoutEffect(() => {
    pull();
    return SettingsManager.getInstance().listenRefresh({ pageId, slotName }, pull);
  }, [pageId, slotName, pull]);
  useAskAgain(placement?.isIncomplete ? 'failed' : undefined, pull);

  return placement;
}
