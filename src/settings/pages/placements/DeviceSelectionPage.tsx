import { StyleSheet } from 'react-native';

import { FederatedSection, SettingsMenu, SettingsSlot, type SlotId } from '#settings/framework';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface DeviceSelectionPageProps {
  title: string;
  /** All that a person without a device reads. */
  intro: string;
  slot: SlotId;
}

/** One slot needs no order. */
const NO_ORDER = new Map<string, number>();

export function DeviceSelectionPage({ title, intro, slot }: DeviceSelectionPageProps) {
  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      <RivuzeText style={styles.intro}>{intro}</RivuzeText>
      <SettingsMenu pageId={slot.pageId}>
        <FederatedSection slotId2SlotIdx={NO_ORDER}>
          <SettingsSlot slotName={slot.slotName} />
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
