import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CreateAlarmModal, EditAlarmModal } from '#bedside/alarm-form';
import { useAlarmsPendingToUpdate, type DeviceAlarm } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { navigate, usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage, RivuzeRefreshControl } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { inCapitals } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { mapAlarmsToListItems, orderAlarmListItems } from './alarmListItems';
import { AlarmsList } from './AlarmsList';
import { AlarmsUnknown, NoAlarms } from './AlarmsMissing';
import { FirstTimeTooltip } from './FirstTimeTooltip';
import { ListNotices } from './ListNotices';
import { logCreateOpened, logDefaultSettings, logEditOpened } from './pageEvents';
import { useAlarmsOfPage } from './useAlarmsOfPage';
import { useNewAlarm } from './useNewAlarm';

const { getString } = alarmLocalization;

/** The alarms of one device. */
export default function AlarmsHomePage() {
  const { endpoint } = usePageParams<'AlarmsHomePage'>();
  const { alarms, errorType, isRetrying, reload } = useAlarmsOfPage(endpoint);
  const pending = useAlarmsPendingToUpdate(endpoint);
  const newAlarm = useNewAlarm(endpoint);
  const [openSheet, setOpenSheet] = useState<'create' | 'edit'>();
  const [selected, setSelected] = useState<DeviceAlarm>();
  const close = () => setOpenSheet(undefined);

  const items = orderAlarmListItems(mapAlarmsToListItems(alarms ?? [], pending));

  function edit(id: string) {
    const item = items.find((one) => one.id === id);
    if (!item) return;
    logEditOpened(`${item.time} ${item.timeDescriptor}`);
    setSelected(item.originalAlarm);
    setOpenSheet('edit');
  }

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('alarms_home_page_title')}
      refreshControl={<RivuzeRefreshControl refreshing={isRetrying} onRefresh={reload} />}
    >
      {alarms ? (
        <View style={styles.list}>
          <ListNotices
            endpoint={endpoint}
            alarms={items.map(({ originalAlarm }) => originalAlarm)}
            errorType={errorType}
            onTryAgain={reload}
          />
          {items.length > 0 ? (
            <AlarmsList endpoint={endpoint} items={items} onSelect={edit} />
          ) : (
            <NoAlarms />
          )}
        </View>
      ) : (
        <AlarmsUnknown errorType={errorType} onTryAgain={reload} />
      )}
      <View style={styles.buttons}>
        {(alarms || !errorType) && (
          <RivuzeDefaultButton
            style="primary"
            title={inCapitals(getString('alarms_home_page_button_add_alarm'))}
            isLoading={newAlarm.isLoading}
            onPress={() => {
              logCreateOpened();
              setOpenSheet('create');
            }}
          />
        )}
        <FirstTimeTooltip />
        <RivuzeDefaultButton
          title={inCapitals(getString('alarms_home_page_button_settings'))}
          onPress={() => {
            logDefaultSettings();
            navigate('AlarmsSettingsPage', { endpoint });
          }}
        />
      </View>

      <CreateAlarmModal
        endpoint={endpoint}
        isVisible={openSheet === 'create'}
        onCloseTouch={close}
        initialInput={newAlarm.configuration}
        defaultTone={newAlarm.defaultTone}
      />
      {selected && (
        <EditAlarmModal
          endpoint={endpoint}
          isVisible={openSheet === 'edit'}
          onCloseTouch={close}
          alarm={selected}
          defaultTone={newAlarm.defaultTone}
        />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  buttons: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
