import { usePfpDomain } from '#fitness-plan';
import { PFPHubNoPlan, PFPIconTropical300 } from '#fitness-plan/pictures';
import { RivuzeFeedCard } from '#home/cards';

import { getIntakeState, type IntakeState } from '../intakeState';
import { openFitnessPlan } from '../openFitnessPlan';
import type { IntakeFeedCardProps } from './intakeTexts';

const PICTURE = { width: 110, height: 90 };

const chooseTexts: Record<
  IntakeState,
  (texts: IntakeFeedCardProps) => { title?: string; message?: string; footer?: string }
> = {
  NOT_STARTED: (texts) => ({
    title: texts.bodyText,
    message: texts.bodySecondaryText,
    footer: texts.footerText,
  }),
  IN_PROGRESS: (texts) => ({
    title: texts.intakeInProgressBodyText,
    message: texts.intakeInProgressBodySecondaryText,
    footer: texts.intakeInProgressFooterText,
  }),
  COMPLETED: (texts) => ({
    title: texts.intakeCompletedBodyText,
    message: texts.intakeCompletedBodySecondaryText,
    footer: texts.intakeCompletedFooterText,
  }),
};

/** Invites the person to a plan, and on the plan's first day says that it's ready. */
export default function PfpIntakeInFeed(props: IntakeFeedCardProps & { cardKey?: string }) {
  const state = usePfpDomain(getIntakeState);

  return (
    <RivuzeFeedCard
      testID="pfp-intake-in-feed"
      cardKey={props.cardKey}
      header={props.headerTitle}
      headerIcon={PFPIconTropical300}
      {...chooseTexts[state](props)}
      rightColumn={<PFPHubNoPlan {...PICTURE} />}
      onPress={openFitnessPlan}
    />
  );
}
