import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { definePlainWidget, settingsWidgetId } from '../definePlainWidget';
import { rowFields } from './rowFields';

/** A row that can't be pressed. */
export const SettingSectionItemWidget = definePlainWidget(
  settingsWidgetId('SettingsSectionItemWidget'),
  v.object({ ...rowFields, isTagEnabled: v.optional(v.boolean()) }),
  loadWhenShown(() => import('./BandRow')),
);
