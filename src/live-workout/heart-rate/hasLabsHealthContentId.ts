interface AnySessionSummary {
  __typename: string;
  labsHealthContentId?: string | null;
}

/** Whether the session was a workout of one of the programs. */
export function hasLabsHealthContentId(summary: AnySessionSummary | null): boolean {
  return summary?.__typename === 'ActivitySessionSummary' && Boolean(summary.labsHealthContentId);
}
