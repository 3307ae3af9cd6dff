import { navigate } from '#core/navigation';
import { recordSuccessRate } from '#platform/metrics';
import { buildSettings } from '#platform/utilities';
import { inCapitals } from '#ui/strings';

import { logEvent } from './metrics';
import { getString } from './strings';

const HELP_ARTICLE = 'HeartRateBroadcast';
const METRIC_SOURCE = 'HeartRate';

export function directToBLEHelp(): void {
  void logEvent('settings_ble_broadcast_get_help');
  recordSuccessRate(METRIC_SOURCE, 1);
  navigate('RivuzeWebView', {
    title: inCapitals(getString('ble_settings_page_title')),
    uri: `${buildSettings.get('customerHelpUrl')}?nodeId=${HELP_ARTICLE}`,
    metricName: METRIC_SOURCE,
  });
}
