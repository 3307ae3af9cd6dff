/** Fills the SDK with the application's services and settings. */
export function configureSDKModuleManager(): void {
  // Not built yet.
}
