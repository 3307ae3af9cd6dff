import type { DateTime } from 'luxon';

import { getString, type NutritionStringKey } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';

import { BrowseNodesSection } from './BrowseNodesSection';
import {
  getAllergens,
  getBrands,
  getCourseTypes,
  getCuisines,
  getMainIngredients,
  getMealTypes,
  getTotalTimes,
} from './nodes';

interface SectionProps {
  /** The page that shows the section, for analytics. */
  ingressPageId: string;
  /** The day that is being planned. */
  preselectedDate?: DateTime;
  /** The person's diet as filters. */
  diet?: readonly FilterParam[];
}

interface FoldingSectionProps extends SectionProps {
  isCollapsed?: boolean;
  toggleIsCollapsed?: () => void;
}

const createSection = (
  title: NutritionStringKey,
  getNodes: typeof getMealTypes,
  numberOfColumns: number,
) =>
  function Section({ preselectedDate, diet, ...props }: FoldingSectionProps) {
    return (
      <BrowseNodesSection
        {...props}
        title={getString(title)}
        numberOfColumns={numberOfColumns}
        listData={getNodes(preselectedDate, diet)}
      />
    );
  };

// The sections that lead to the recipe list, each with its categories.
export const MealTypeBrowseNodesSection = createSection('browse_node_meal_type', getMealTypes, 3);
export const CourseTypeBrowseNodesSection = createSection(
  'browse_node_course_type',
  getCourseTypes,
  3,
);
export const MainIngredientBrowseNodesSection = createSection(
  'browse_node_main_ingredient',
  getMainIngredients,
  2,
);
export const BrandBrowseNodesSection = createSection('browse_node_brand', getBrands, 1);
export const AllergensBrowseNodesSection = createSection('browse_node_allergens', getAllergens, 2);
export const CuisineBrowseNodesSection = createSection('browse_node_cuisine', getCuisines, 2);

/** The section for total time, the only one that can't be folded. */
export const TotalTimeBrowseNodesSection: (props: SectionProps) => React.ReactNode = createSection(
  'browse_node_total_time',
  getTotalTimes,
  3,
);
