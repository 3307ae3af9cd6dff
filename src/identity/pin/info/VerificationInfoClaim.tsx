import { StyleSheet, View } from 'react-native';

import { PinPrestitialLock } from '#identity/privacy-common';
import { getClaimValidator } from '#identity/verification';
import type { PersonClaims } from '#platform/persons';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { CompletePinSetupBanner } from './CompletePinSetupBanner';
import { VerificationInfoClaimListItem } from './VerificationInfoClaimListItem';

interface VerificationInfoClaimProps {
  claims: Pick<PersonClaims, 'email' | 'phoneNumber'>;
  userName?: string;
  showPinExperience: boolean;
  onPinSetupComplete: () => void;
}

function formatPhoneNumber(number: string): string {
  return getClaimValidator('unverified_kms_phone')(number)?.formatted ?? number;
}

export function VerificationInfoClaim(props: VerificationInfoClaimProps) {
  const { claims, onPinSetupComplete, ...row } = props;

  return (
    <View>
      {row.showPinExperience && <CompletePinSetupBanner onComplete={onPinSetupComplete} />}
      <RowList>
        <VerificationInfoClaimListItem {...row} claimType="Email" claimValue={claims.email} />
        <VerificationInfoClaimListItem
          {...row}
          claimType="PhoneNumber"
          claimValue={claims.phoneNumber && formatPhoneNumber(claims.phoneNumber)}
        />
      </RowList>
      <RivuzeText testID="verification-info-edit-description-test-id" style={styles.description}>
        {getString('verification_info_description')}
      </RivuzeText>
    </View>
  );
}

/** Shows the PIN's state instead of the address and number, if the person uses a PIN. */
export function PinStatus() {
  return (
    <View>
      <View style={styles.picture}>
        <PinPrestitialLock />
      </View>
      <RivuzeListItem
        name={getString('pin_settings_toggle_label')}
        description={getString('pin_settings_on')}
      />
      <RivuzeText style={styles.description}>
        {getString('pin_settings_toggle_description')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginTop: rivuzeSpacing.medium },
  description: {
    ...rivuzeFontsV2.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    color: rivuzeColorsV2.secondaryText,
  },
});
