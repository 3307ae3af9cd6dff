/** Not built yet: sleep's tiles never come first. */
export const HomeFeedPinnedBiometricPriorityCache = {
  initialize(): void {},
  getIsHighPriority: async (): Promise<boolean> => false,
  getCachedIsHighPriority: (): boolean | undefined => undefined,
};
