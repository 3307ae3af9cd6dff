import { getString } from '#nutrition/strings';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

interface PlanErrorProps {
  /** The week couldn't be planned: else it couldn't be loaded. */
  isOfPlanning: boolean;
  /** In place of the page's content. Above it there's no picture. */
  isAlone?: boolean;
  onTryAgain: () => void;
}

const OF_PLANNING = {
  title: getString('meal_planner_planning_failed_title'),
  text: getString('meal_planner_planning_failed_text'),
};

export const PlanError = ({ isOfPlanning, isAlone = false, onTryAgain }: PlanErrorProps) => (
  <RivuzeFullPageErrorMessage
    {...(isOfPlanning && OF_PLANNING)}
    pageSizeType={isAlone ? 'Normal' : 'Small'}
    onPressTryAgain={onTryAgain}
  />
);
