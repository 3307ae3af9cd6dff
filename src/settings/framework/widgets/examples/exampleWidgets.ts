import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { defineBehaviorWidget } from '../defineBehaviorWidget';
import { definePlainWidget, settingsWidgetId } from '../definePlainWidget';

const Schema = v.object({ text: v.string() });
const ExampleText = loadWhenShown(() => import('./ExampleText'));

/** The simplest widget, as an example. */
export const TextExampleWidget = definePlainWidget(
  settingsWidgetId('TextExampleWidget'),
  Schema,
  ExampleText,
);

/** The simplest widget with a behavior, which is its text. */
export const DynamicTextExampleWidget = defineBehaviorWidget(
  settingsWidgetId('DynamicTextExampleWidget'),
  Schema,
  ExampleText,
);
