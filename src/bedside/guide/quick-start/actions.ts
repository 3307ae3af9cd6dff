import { TAG } from '#bedside/device';
import { navigate } from '#core/navigation';
import { buildSettings, createLogger } from '#platform/utilities';

import { quickStartGuideMetrics } from './metrics';
import { getString } from './parts';

export const log = createLogger(TAG);

const HELP_NODE = 'orvel-solvy';

type Press =
  | 'DeviceSettingsPress'
  | 'OrvelSupportPress'
  | 'CustomerSupportPress'
  | 'HeaderBackButtonPress';

function notePress(what: string, counter: Press) {
  log.info(`${what} was pressed on quick start guide page`);
  quickStartGuideMetrics.recordCounter(counter, 'Count');
}

export function noteBackPress(): void {
  notePress('Back button', 'HeaderBackButtonPress');
}

export function openDeviceSettings(): void {
  notePress('Device setting', 'DeviceSettingsPress');
  navigate('NocturoSettingsStarterPage');
}

export function openDeviceSupport(): void {
  notePress('Orvel support', 'OrvelSupportPress');
  navigate('RivuzeCorvaneCSWebView', {
    title: getString('qsg_more_help_desc_2'),
    uri: `${buildSettings.get('customerHelpUrl')}?nodeId=${HELP_NODE}`,
  });
}

export function openCustomerSupport(): void {
  notePress('Customer support', 'CustomerSupportPress');
  navigate('SettingsHelpPage');
}
