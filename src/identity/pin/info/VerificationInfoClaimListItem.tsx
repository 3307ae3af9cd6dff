import { navigate } from '#core/navigation';
import { RivuzeListItem } from '#ui/lists';
import { capitalizeOnlyFirstLetter } from '#ui/strings';

import { getString } from '../strings';

const ROWS = {
  Email: { name: getString('verification_info_claim_email'), testID: 'email-cell' },
  PhoneNumber: { name: getString('verification_info_claim_phone'), testID: 'mobile-cell' },
};

const BUTTONS = {
  edit: {
    title: capitalizeOnlyFirstLetter(getString('verification_info_claim_edit')),
    testID: 'mobile-edit-button',
  },
  add: {
    title: capitalizeOnlyFirstLetter(getString('verification_info_claim_add')),
    testID: 'mobile-add-button',
  },
};

interface VerificationInfoClaimListItemProps {
  claimType: keyof typeof ROWS;
  claimValue?: string;
  userName?: string;
  /** Whether the person uses a PIN. The address and number can't be changed then. */
  showPinExperience: boolean;
}

export function VerificationInfoClaimListItem(props: VerificationInfoClaimListItemProps) {
  const { claimType, claimValue, userName } = props;
  const row = {
    ...ROWS[claimType],
    description: claimValue || getString('verification_info_missing_claim'),
  };
  if (props.showPinExperience) return claimValue ? <RivuzeListItem {...row} /> : null;

  return (
    <RivuzeListItem
      {...row}
      rightButton={claimValue ? BUTTONS.edit : BUTTONS.add}
      onPress={() =>
        navigate('ClaimEditPage', { userName, currentClaimValue: claimValue, claimType })
      }
    />
  );
}
