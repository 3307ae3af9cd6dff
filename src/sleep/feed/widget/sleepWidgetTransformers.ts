import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { createWidgetTransformer, type WidgetTransformer } from '#presentation/client';
import { Sleep } from '#presentation/schema';

const GoalDisplayWidget = loadWhenShown(() => import('./GoalDisplayWidget'));

export const sleepWidgetTransformers = (): readonly WidgetTransformer[] => [
  createWidgetTransformer(Sleep.GoalDisplayV1, ({ technique, duration, goal }) =>
    createElement(GoalDisplayWidget, { technique, duration, goal }),
  ),
];
