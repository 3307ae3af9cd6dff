import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeListItemToggle, RowList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { PartnerLinkInfo, PartnerLinkStatus } from '../client/records';
import { PartnerLogo } from '../PartnerLogo';
import { LinkPicture } from '../pictures';
import { getString } from '../strings';
import type { EntitlementChoice } from './useEntitlementChoice';

interface SharingDetailsProps {
  status: PartnerLinkStatus;
  info: PartnerLinkInfo;
  choice: EntitlementChoice;
}

const PICTURE_WIDTH = 176;
const LOGO_SIZE = 88;
/**
 * The picture only shows on screens of at least this height, as it would push the button off
 * others.
 */
const LEAST_HEIGHT_FOR_PICTURE = 740;

function describeSharing({ status, info }: SharingDetailsProps): string {
  const values = {
    partnerName: status.partner.name,
    daysOfHistoricalDataAccess: info.daysOfHistoricalDataAccess,
    count: info.daysOfHistoricalDataAccess,
  };
  const hasPast = info.hasHistoricalDataAccess;
  if (status.isLinked) {
    return getString(
      hasPast ? 'third_party_entitlement_change' : 'third_party_entitlement_data',
      values,
    );
  }
  const data = getString(hasPast ? 'third_party_sharing_text' : 'third_party_data_text', values);
  return `${data} ${getString('third_party_connect_to_partner', values)}`;
}

/**
 * A kind of data that the partner asks for. If we have no identifier for it, it's listed without a
 * switch.
 */
function EntitlementRow({ name, info, choice }: SharingDetailsProps & { name: string }) {
  const entitlement = info.entitlementMappings.get(name);
  if (entitlement === undefined) return <RivuzeListItemToggle name={name} value disabled />;

  return (
    <RivuzeListItemToggle
      name={name}
      value={choice.chosen.has(entitlement)}
      onValueChange={(isOn) => choice.setEntitled(entitlement, isOn)}
      allowForceUpdates
    />
  );
}

export function SharingDetails(props: SharingDetailsProps) {
  const { isLinked, partner } = props.status;
  const names = { partnerName: partner.name };
  const { height } = useSafeWindowDimensions();

  // A Wbal partner asks for no kinds of data here, as its own page shows its terms.
  if (props.info.entitlements.length === 0) {
    return (
      <View style={styles.top}>
        <PartnerLogo partner={partner} size={LOGO_SIZE} />
        <RivuzeText>{getString('third_party_wbal_partner_description', names)}</RivuzeText>
      </View>
    );
  }
  return (
    <>
      <View style={styles.top}>
        {height >= LEAST_HEIGHT_FOR_PICTURE && <LinkPicture width={PICTURE_WIDTH} />}
        <RivuzeText role="heading" aria-level={2} style={styles.heading}>
          {getString(
            isLinked
              ? 'third_party_link_status_description'
              : 'third_party_link_consent_description',
            names,
          )}
        </RivuzeText>
      </View>
      <RowList>
        {props.info.entitlements.map((name) => (
          <EntitlementRow key={name} name={name} {...props} />
        ))}
      </RowList>
      <RivuzeText style={styles.note}>{describeSharing(props)}</RivuzeText>
    </>
  );
}

const styles = StyleSheet.create({
  top: {
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    margin: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.small,
  },
  heading: { ...rivuzeFontsV2.h4, alignSelf: 'stretch', color: rivuzeColorsV2.brandText },
  note: {
    ...rivuzeFontsV2.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginTop: rivuzeSpacing.base,
    color: rivuzeColorsV2.secondaryText,
  },
});
