/** Whether activity and sleep rank their feed and hub cards by their treatments. It is on for all. */
export async function shouldUseHomeFeedDomainHubDomainPriorities(): Promise<boolean> {
  return true;
}
