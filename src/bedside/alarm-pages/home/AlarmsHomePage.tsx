import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CreateAlarmModal, EditAlarmModal } from '#bedside/alarm-form';
import { useAlarmsPendingToUpdate, useFreshDeviceAlarms, type DeviceAlarm } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { navigate, usePageParams } from '#core/navigation';
import { BedsideDevicePicture } from '#ui/icons';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { RivuzeDefaultButton, RivuzePrimaryButton } from '#ui/second-generation';
import { inCapitals } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { LoadingRows } from '../LoadingRows';
import { mapAlarmsToListItems, orderAlarmListItems } from './alarmListItems';
import { AlarmsList } from './AlarmsList';
import { FirstTimeTooltip } from './FirstTimeTooltip';
import { ListNotices } from './ListNotices';
import { logCreateOpened, logDefaultSettings, logEditOpened } from './pageEvents';
import { usePageMemory } from './pageMemory';
import { useNewAlarm } from './useNewAlarm';

const { getString } = alarmLocalization;

/** The page with the alarms of one device. */
export default function AlarmsHomePage() {
  const { endpoint } = usePageParams<'AlarmsHomePage'>();
  const { alarms, missing, reload } = useFreshDeviceAlarms(endpoint);
  const pending = useAlarmsPendingToUpdate(endpoint);
  const memory = usePageMemory();
  const [openSheet, setOpenSheet] = useState<'create' | 'edit'>();
  const [isPulled, setIsPulled] = useState(false);
  const [selected, setSelected] = useState<DeviceAlarm>();
  const close = () => setOpenSheet(undefined);

  const items = orderAlarmListItems(mapAlarmsToListItems(alarms ?? [], pending));
  const state = findState();
  const newAlarm = useNewAlarm(endpoint, state === 'list' || state === 'empty');

  /**
   * Finds what to show. An outdated empty list doesn't count, because there may be alarms by now.
   */
  function findState() {
    if (!memory) return 'loading';
    if (items.length > 0) return 'list';
    if (missing === 'failed') return 'failed';
    return alarms && !missing ? 'empty' : 'loading';
  }

  async function pull() {
    setIsPulled(true);
    await reload();
    setIsPulled(false);
  }

  function edit(id: string) {
    const item = items.find((one) => one.id === id);
    if (!item) return;
    logEditOpened(`${item.time} ${item.timeDescriptor}`);
    setSelected(item.originalAlarm);
    setOpenSheet('edit');
  }

  const addAlarm = {
    title: inCapitals(getString('alarms_home_page_button_add_alarm')),
    isLoading: newAlarm.isLoading,
    onPress() {
      logCreateOpened();
      setOpenSheet('create');
    },
  };
  const defaultSettings = getString('alarms_home_page_button_settings');
  function openDefaultSettings() {
    logDefaultSettings();
    navigate('AlarmsSettingsPage', { endpoint });
  }

  const notices = memory && (
    <ListNotices
      // The key changes with all of an alarm that makes it overlap with others, except for its
      // switch: nothing may move while somebody uses the switches.
      key={items
        .map((item) => [
          item.id,
          item.time,
          item.timeDescriptor,
          item.alarmSchedule,
          item.alarmType,
          item.hasLight,
        ])
        .join()}
      endpoint={endpoint}
      alarms={items.map(({ originalAlarm }) => originalAlarm)}
      memory={memory}
      isOld={missing === 'failed'}
      onTryAgain={() => void reload()}
    />
  );

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('alarms_home_page_title')}
      refreshControl={<RivuzeRefreshControl refreshing={isPulled} onRefresh={() => void pull()} />}
    >
      {state === 'loading' && <LoadingRows count={3} />}
      {state === 'failed' && (
        <RivuzeFullPageErrorMessage
          title={getString('alarms_home_page_generic_error_title')}
          text={getString('alarms_home_page_generic_error_text')}
          onPressTryAgain={() => void reload()}
        />
      )}
      {state === 'empty' && (
        <>
          <PageMessage
            picture={BedsideDevicePicture}
            title={getString('alarms_home_page_empty_title')}
            text={getString('alarms_home_page_empty_text')}
            action={addAlarm}
            link={{ text: defaultSettings, onPress: openDefaultSettings }}
          />
          {notices}
        </>
      )}
      {state === 'list' && (
        <>
          <View style={styles.list}>
            {notices}
            <AlarmsList endpoint={endpoint} items={items} onSelect={edit} />
          </View>
          <View style={styles.buttons}>
            <RivuzePrimaryButton {...addAlarm} />
            {memory && <FirstTimeTooltip memory={memory} />}
            <RivuzeDefaultButton
              title={inCapitals(defaultSettings)}
              onPress={openDefaultSettings}
            />
          </View>
        </>
      )}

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
