import type { StyleProp, ViewStyle } from 'react-native';

import { pfpActionCreators, usePfpDomain } from '#fitness-plan';
import { dispatchPFPAction, isCachedPfpVersionBefore } from '#fitness-plan/base';
import { getCurrentWeekOfPlan } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';

import { TipWithLink } from '../tips/TipWithLink';

const BETA_TIPS = [
  'weekly_preview_tip_text_1_beta',
  'weekly_preview_tip_text_2_beta',
  'weekly_preview_tip_text_3_beta',
] as const;

/** The key of the trainer's tip. From the second week on, the tips alternate. */
const getTipKey = (nextWeek: number) =>
  isCachedPfpVersionBefore('BETA 1')
    ? 'weekly_preview_alpha_tip_text'
    : (BETA_TIPS[(nextWeek - 2) % BETA_TIPS.length] ?? BETA_TIPS[0]);

const openPreview = () => dispatchPFPAction(pfpActionCreators.setDisplayWeeklyPreview(true));

/** Shows that this week's goal is met, and offers a look at the next week. */
export function PfpWeeklyPreviewTextWithButton(props: { containerStyle?: StyleProp<ViewStyle> }) {
  const week = getCurrentWeekOfPlan(usePfpDomain((state) => state));
  const nextWeek = week && week + 1;

  return (
    <TipWithLink
      containerStyle={props.containerStyle}
      text={nextWeek ? getString(getTipKey(nextWeek)) : undefined}
      linkText={
        nextWeek ? getString('weekly_preview_button_text', { WEEK_NUM: nextWeek }) : undefined
      }
      onPressLink={openPreview}
    />
  );
}
