import { momentNow } from '#fitness-plan/base';
import { dadeHealthMetricClient as client } from '#fitness-plan/metrics';
import { RivuzeDeveloperPage } from '#ui/pages';

import { AnswerButtons } from './AnswerButtons';

const WEEKS = 12;
/** The start is chosen so that this week is the last. */
const getStart = () =>
  momentNow()
    .startOf('week')
    .minus({ weeks: WEEKS - 1 });

const QUESTIONS = {
  'Latest body scan': client.getLatestVbcScanFromLastTwoWeeks,
  'Latest movement score': client.getLatestMovementScoreFromLastTwoWeeks,
  'Latest resting heart rate': client.getLatestRestingHeartRateFromLast48HoursFromChronel,
  'Body scans by week': () => client.getWeeklyVBCScans(getStart(), WEEKS),
  'Movement scores by week': () => client.getWeeklyMovementAssessment(getStart(), WEEKS),
  'Resting heart rates by week': () => client.getWeeklyRestingHeartRates(getStart(), WEEKS),
};

/** Shows the figures by which goals are measured. */
export default function PFPDadeHealthMetricClientDebug() {
  return (
    <RivuzeDeveloperPage title="Fitness plan: figures">
      <AnswerButtons questions={QUESTIONS} />
    </RivuzeDeveloperPage>
  );
}
