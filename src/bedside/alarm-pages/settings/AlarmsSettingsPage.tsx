import { StyleSheet, View } from 'react-native';

import { appLocalization } from '#bedside/alarm-texts';
import { usePageParams } from '#core/navigation';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { DefaultSettings } from './DefaultSettings';
import { Explanation } from './Explanation';
import { UnreadBanner } from './UnreadBanner';
import { useDefaultSettings } from './useDefaultSettings';

const { getString } = appLocalization;

/** What new alarms of a device begin with. */
export default function AlarmsSettingsPage() {
  const { endpoint } = usePageParams<'AlarmsSettingsPage'>();
  const { settings, isLoading, tryAgain } = useDefaultSettings(endpoint);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('alarms_settings_page_title')}>
      {settings && !isLoading && <UnreadBanner unread={settings.unread} onTryAgain={tryAgain} />}
      <Explanation>{getString('alarms_settings_page_description_1')}</Explanation>
      {settings ? (
        <DefaultSettings endpoint={endpoint} settings={settings} isLoading={isLoading} />
      ) : (
        <RivuzeSkeletonLoading
          loading
          lines={5}
          height={rivuzeSpacing.xxl}
          containerStyle={styles.loading}
        >
          <View style={styles.bars} />
        </RivuzeSkeletonLoading>
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  loading: { margin: rivuzeSpacing.outsideGutter },
  bars: { height: 5 * rivuzeSpacing.xxl },
});
