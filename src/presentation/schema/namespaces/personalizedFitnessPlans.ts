// The fitness plan's cards in the feed.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { text } from '../model/fields';
import { analyticsDataTrait, traits } from './coreFields';

const { widget } = familiesOf('PersonalizedFitnessPlans');

/** Invites to the intake. It has texts for before, during and after it. */
export const PfpIngressCard = widget('PfpIngressCard');
export class PfpIngressCardV2 extends record(PfpIngressCard, 2, {
  headerTitle: text,
  bodyText: text,
  bodySecondaryText: text,
  footerText: text,
  intakeInProgressBodyText: text,
  intakeInProgressBodySecondaryText: text,
  intakeInProgressFooterText: text,
  intakeCompletedBodyText: text,
  intakeCompletedBodySecondaryText: text,
  intakeCompletedFooterText: text,
  ...traits,
}) {}

/** Shows the next workouts. The card reads them from the plan on the phone. */
export const PfpUpNextPinToTopCard = widget('PfpUpNextPinToTopCard');
export class PfpUpNextPinToTopCardV2 extends record(PfpUpNextPinToTopCard, 2, {
  ...traits,
  analyticsDataTrait,
}) {}
