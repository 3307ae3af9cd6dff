import { MealPlannerClientNetworkError } from '#nutrition/client';
import { getString } from '#nutrition/strings';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { ErrorMessage } from '#ui/pages';

interface PlanErrorProps {
  error: Error;
  /** The week couldn't be planned: else it couldn't be loaded. */
  isOfPlanning: boolean;
  /** In place of the page's content. Above it there's no picture. */
  isAlone?: boolean;
  onTryAgain: () => void;
}

export function PlanError({ error, isOfPlanning, isAlone = false, onTryAgain }: PlanErrorProps) {
  const isOffline = error instanceof MealPlannerClientNetworkError;
  const title = isOfPlanning ? 'meal_planner_planning_failed_title' : 'nutrition_load_failed_title';
  const text = isOfPlanning ? 'meal_planner_planning_failed_text' : 'nutrition_load_failed';

  const picture = isOffline ? NetworkOfflinePicture : ErrorPicture;

  return (
    <ErrorMessage
      picture={isAlone ? picture : undefined}
      title={getString(title)}
      message={getString(isOffline ? 'nutrition_load_failed_offline' : text)}
      onTryAgain={onTryAgain}
    />
  );
}
