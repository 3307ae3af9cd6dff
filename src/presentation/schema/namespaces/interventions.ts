// A short text that leads somewhere.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { text } from '../model/fields';
import { navigateAction, traits } from './coreFields';

const { widget } = familiesOf('Interventions');

export const InterventionWidget = widget('InterventionWidget');
/**
 * In `text: text` the first word is the key in the payload and the second the imported kind of
 * field.
 */
export class InterventionWidgetV1 extends record(InterventionWidget, 1, {
  text: text,
  navigateAction,
  ...traits,
}) {}
