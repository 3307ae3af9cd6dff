import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';

import { definePlainWidget, settingsWidgetId } from '../definePlainWidget';

export const SettingHeaderWidget = definePlainWidget(
  settingsWidgetId('SettingsHeaderWidget'),
  v.object({ title: v.string() }),
  loadWhenShown(async () => ({ default: (await import('#ui/lists')).SettingSection })),
);
