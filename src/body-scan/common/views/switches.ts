export interface VbcSwitches {
  isFfmiEnabled: boolean;
  /** Whether a weight can be entered by hand. */
  mweFeatureEnabled: boolean;
  isMmpEnabled: boolean;
}

const NONE: VbcSwitches = { isFfmiEnabled: false, mweFeatureEnabled: false, isMmpEnabled: false };

/** Not built yet: all no. Undefined while it isn't known. */
export function useVbcSwitches(): VbcSwitches | undefined {
  return NONE;
}

/** Not built yet. Undefined until the address is known. */
export function useRemoteConfigValue(_key: 'privacyFaqUrl'): string | undefined {
  return undefined;
}

/** Not built yet. Undefined until it is known. */
export function useShouldShowPrivacy(): boolean | undefined {
  return undefined;
}

/** Not built yet. */
export async function canSkipTwirlDisclaimer(): Promise<boolean> {
  return true;
}
