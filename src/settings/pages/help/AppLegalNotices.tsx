import { isAndroid } from '#native';
import { buildSettings } from '#platform/utilities';
import { isHttpsAddress, RivuzeBaseWebView } from '#ui/pages';

import { getString } from './strings';

/**
 * The address of the legal notices, which are packaged with the application. On iOS, it's in the
 * build's settings.
 */
function getPackagedPage(): string {
  return isAndroid()
    ? 'file:///android_asset/app_legal_notice.html'
    : buildSettings.get('legalNoticesFile');
}

export default function AppLegalNotices() {
  const uri = getPackagedPage();

  return (
    <RivuzeBaseWebView
      title={getString('settings_legal_orvel_legal_notice')}
      source={{ uri }}
      locationValidator={(url) => url.split('#')[0] === uri || isHttpsAddress(url)}
    />
  );
}
