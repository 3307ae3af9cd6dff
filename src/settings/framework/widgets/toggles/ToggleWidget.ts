import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { definePlainWidget, settingsWidgetId, type PropsOf } from '../definePlainWidget';
import { ToggleActionSchema } from './ToggleAction';
import { ToggleContext } from './ToggleContext';

const Schema = v.object({
  name: v.string(),
  description: v.optional(v.string()),
  /** The value when the toggle is first drawn. */
  value: v.boolean(),
  toggleActions: v.array(ToggleActionSchema),
});

export type ActionToggleProps = PropsOf<typeof Schema>;

/** A switch that asks the page's `Context` before it changes, and then runs its actions. */
export const ToggleWidget = {
  ...definePlainWidget(
    settingsWidgetId('ToggleWidget'),
    Schema,
    loadWhenShown(() => import('./ActionToggle')),
  ),
  Context: ToggleContext,
};
