import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { DemoMenu } from './DemoMenu';
import { demoTriggerRefreshSlotData } from './demoPlacements';

function showTheTime() {
  demoTriggerRefreshSlotData.text = `Refreshed at ${DateTime.now().toFormat('HH:mm:ss')}`;
  demoTriggerRefreshSlotData.triggerRefresh();
}

/** Shows every strategy, widget and behavior of the framework. */
export default function FederatedSettingsDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="FederatedSettings Debug Page">
      <DemoMenu>
        <SettingSection title="By treatment">
          <DemoMenu.Slot slotName="DemoBasicSlot" />
        </SettingSection>
        <SettingSection title="Plain rows">
          <DemoMenu.Slot slotName="DemoSettingsSectionSlot" />
        </SettingSection>
        <SettingSection title="Navigation">
          <DemoMenu.Slot slotName="DemoNavSectionSlot" />
        </SettingSection>
        <SettingSection title="Device cards">
          <View style={styles.cards}>
            <DemoMenu.Slot slotName="DemoDeviceCardSlot" />
          </View>
        </SettingSection>
        <SettingSection>
          <DemoMenu.Slot slotName="DemoBehaviorsSlot" />
        </SettingSection>
        <SettingSection title="Toggles">
          <DemoMenu.Slot slotName="DemoToggleSlot" />
        </SettingSection>
        <SettingSection title="Banner" usePadding>
          <DemoMenu.Slot slotName="DemoBannerSlot" />
        </SettingSection>
        <SettingSection title="Refresh">
          <DemoMenu.Slot slotName="DemoTriggerRefreshSlot" />
          <View style={styles.button}>
            <RivuzeSecondaryButton title="Refresh the slot" onPress={showTheTime} />
          </View>
        </SettingSection>
        <SettingSection title="Channels">
          <DemoMenu.Slot slotName="DemoSelfServiceSlot" />
        </SettingSection>
      </DemoMenu>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  cards: { padding: rivuzeSpacing.outsideGutter, gap: rivuzeSpacing.base },
  button: { marginHorizontal: rivuzeSpacing.outsideGutter, marginVertical: rivuzeSpacing.base },
});
