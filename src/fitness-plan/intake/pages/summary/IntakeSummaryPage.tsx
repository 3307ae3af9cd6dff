import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';

import type { IntakePageProps } from '../../IntakeFlowContext';
import { IntakeSummaryPageBeforeBeta3 } from './IntakeSummaryPageBeforeBeta3';
import { IntakeSummaryPageFromBeta3 } from './IntakeSummaryPageFromBeta3';

/** Shows the plan that was made or changed, and leads to the hub. */
export const IntakeSummaryPage = (props: Pick<IntakePageProps, 'isEditingPlan' | 'enhancePlan'>) =>
  isCachedPfpVersionAtLeast('BETA 3') ? (
    <IntakeSummaryPageFromBeta3 {...props} />
  ) : (
    <IntakeSummaryPageBeforeBeta3 {...props} />
  );
