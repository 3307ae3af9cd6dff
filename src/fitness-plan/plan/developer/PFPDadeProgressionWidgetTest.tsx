import { useState } from 'react';

import { momentFromJSDate, momentToLocalDate } from '#fitness-plan/base';
import { _DadeProgressWidget } from '#fitness-plan/progress';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeDatePicker, RivuzeTextPicker } from '#ui/pickers';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { GOALS } from './goals';

const SHORT_PLANS: readonly OutcomeGoalTypeEnum[] = ['CARDIO_OVERALL', 'MOVE_BETTER'];
const TARGET = { min: 0, max: 2 };

/** Shows the plan's chart for any plan. */
export default function PFPDadeProgressionWidgetTest() {
  const [goal, setGoal] = useState<OutcomeGoalTypeEnum>(GOALS[0]);
  const [start, setStart] = useState(() => new Date());
  const [isPicking, setIsPicking] = useState(false);
  const [initialMetric, setInitialMetric] = useState('');

  const planLength = SHORT_PLANS.includes(goal) ? 4 : 12;
  const startsAt = momentFromJSDate(start);
  const startDate = momentToLocalDate(startsAt);
  const initialMetricValue = Number.parseFloat(initialMetric);

  return (
    <RivuzeDeveloperPage title="Fitness plan: progress">
      <RivuzeText>Select Plan Start Date</RivuzeText>
      <RivuzeDefaultButton title={startDate} onPress={() => setIsPicking(true)} />
      {isPicking && (
        <RivuzeDatePicker
          testID="planStart"
          selectedDate={start}
          timeZoneOffsetInMinutes={startsAt.offset}
          onDateSelected={(date) => {
            setStart(date);
            setIsPicking(false);
          }}
          onDismiss={() => setIsPicking(false)}
        />
      )}
      <RivuzeText>Select Goal</RivuzeText>
      <RivuzeTextPicker
        options={GOALS}
        onOptionChanged={(index) => setGoal(GOALS[index] ?? GOALS[0])}
      />
      <RivuzeText>Select Initial Metric ID</RivuzeText>
      <RivuzeDeveloperTextField
        label="Initial metric value"
        inputMode="decimal"
        value={initialMetric}
        onChangeText={setInitialMetric}
      />
      {!Number.isNaN(initialMetricValue) && (
        <_DadeProgressWidget
          key={`${goal} ${startDate}`}
          goal={goal}
          planLength={planLength}
          startDate={startDate}
          endDate={momentToLocalDate(startsAt.plus({ weeks: planLength }))}
          initialMetricId="NO_ID"
          initialMetricValue={initialMetricValue}
          targetValueForMetric={TARGET}
        />
      )}
    </RivuzeDeveloperPage>
  );
}
