import { Pressable, StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { RowArrow, RowLine, SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { PartnerLinkStatus } from '../client/records';
import { PartnerLogo } from '../PartnerLogo';

interface PartnerGroupProps {
  title: string;
  statuses: readonly PartnerLinkStatus[];
}

const LOGO_SIZE = rivuzeSpacing.xl;

/** Sorts partners by character codes, so capitals come first. */
function byName({ partner: a }: PartnerLinkStatus, { partner: b }: PartnerLinkStatus) {
  return Number(a.name > b.name) - Number(a.name < b.name);
}

function PartnerRow({ partnerLinkStatus }: { partnerLinkStatus: PartnerLinkStatus }) {
  return (
    <>
      <Pressable
        role="button"
        onPress={() => navigate('ThirdPartyLinkPage', { partnerLinkStatus })}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <PartnerLogo partner={partnerLinkStatus.partner} size={LOGO_SIZE} />
        <RivuzeText numberOfLines={1} style={styles.name}>
          {partnerLinkStatus.partner.name}
        </RivuzeText>
        <RowArrow />
      </Pressable>
      <RowLine style={styles.line} />
    </>
  );
}

export function PartnerGroup({ title, statuses }: PartnerGroupProps) {
  if (statuses.length === 0) return null;

  return (
    <SettingSection title={title}>
      {[...statuses].sort(byName).map((status) => (
        <PartnerRow key={status.partner.id} partnerLinkStatus={status} />
      ))}
    </SettingSection>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  name: { ...rivuzeFontsV2.medium, flex: 1 },
  line: { marginLeft: rivuzeSpacing.outsideGutter + LOGO_SIZE + rivuzeSpacing.base },
});
