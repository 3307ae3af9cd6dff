import { StyleSheet } from 'react-native';

import { addOrChangeDevice } from '#settings/devices';
import { FederatedSection, SettingsMenu, SettingsSlot, type SlotId } from '#settings/framework';
import { OobeDeviceSelectOrvelBand } from '#ui/icons';
import { PageMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

interface DeviceSelectionPageProps {
  title: string;
  intro: string;
  slot: SlotId;
}

const NoDevice = () => (
  <PageMessage
    picture={OobeDeviceSelectOrvelBand}
    title={getString('settings_no_device')}
    action={{ title: getString('settings_no_device_add'), onPress: addOrChangeDevice }}
  />
);

/** With a single slot, the order doesn't matter. */
const NO_ORDER = new Map<string, number>();

export function DeviceSelectionPage({ title, intro, slot }: DeviceSelectionPageProps) {
  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      <RivuzeText style={styles.intro}>{intro}</RivuzeText>
      <SettingsMenu pageId={slot.pageId}>
        <FederatedSection slotId2SlotIdx={NO_ORDER}>
          <SettingsSlot slotName={slot.slotName} whenEmpty={<NoDevice />} />
        </FederatedSection>
      </SettingsMenu>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  intro: {
    margin: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.secondaryText,
  },
});
