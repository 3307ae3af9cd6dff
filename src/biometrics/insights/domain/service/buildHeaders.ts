import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import { isIOS } from '#native';
import { getAppBuildType, getApplicationVersion } from '#platform/utilities';

/** The highest content level that this build can show. */
const MAX_SUPPORTED_CONTENT_LEVEL = 4;

export function buildHeaders(token: string, widgetStrategy?: string) {
  return {
    map: token,
    'external-request-id': uuid(),
    timezone: DateTime.local().zoneName,
    'max-supported-content-level': String(MAX_SUPPORTED_CONTENT_LEVEL),
    'client-id': `${isIOS() ? 'RivuzeIOS' : 'RivuzeAndroid'}_${getAppBuildType()}`,
    'client-version-id': getApplicationVersion(),
    ...(widgetStrategy ? { 'widget-strategy': widgetStrategy } : undefined),
  };
}
