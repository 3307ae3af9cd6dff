/*
 * Turns the state of the week's request into what the page shows: a skeleton, an explanation, a
 * failure with a way to try again, or the bars.
 */
import { Button } from './Button';
import { Statement } from './Statement';
import { StepBars, StepBarsSkeleton } from './StepBars';
import { strings } from './strings';
import { useWeekOfSteps } from './useWeekOfSteps';

export function Steps() {
  const { steps, tryAgain } = useWeekOfSteps();

  switch (steps.status) {
    case 'loading':
      return (
        <Statement title={strings.steps_title} text={strings.steps_loading}>
          <StepBarsSkeleton />
        </Statement>
      );
    case 'empty':
      return <Statement title={strings.steps_title} text={strings.steps_empty} />;
    // The fragment leaves both parts as direct children of the page's column. There the statement
    // fills the height, and the button ends up below it.
    case 'failed':
      return (
        <>
          <Statement title={strings.steps_failed_title} text={strings.steps_failed_text} />
          <Button title={strings.try_again} onPress={tryAgain} />
        </>
      );
    case 'loaded':
      return (
        <Statement
          title={strings.steps_title}
          text={strings.average(strings.steps(steps.week.average))}
        >
          <StepBars stepsByWeekday={steps.week.stepsByWeekday} />
        </Statement>
      );
  }
}
