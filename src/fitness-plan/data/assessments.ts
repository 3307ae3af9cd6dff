import { getState } from '#core/store';
import { timestampToLocalDate } from '#fitness-plan/base';

/** The movement assessments that the phone knows so far, the newest first. Undefined, if nobody has asked. */
export const getKnownAssessments = () =>
  getState().braskDomain?.sessionDataResultsState.sessionDataResults;

export function getLatestAssessmentDate(): string | undefined {
  const [newest] = getKnownAssessments() ?? [];
  return newest && timestampToLocalDate(newest.startTime);
}
