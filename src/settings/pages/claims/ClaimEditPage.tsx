import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import {
  ClaimEditChildPage,
  ClaimInputForm,
  DuplicateClaimDetectedBottomSheet,
  InputVerificationBottomSheet,
  PageHeader,
} from '#identity/verification';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ClaimTypeToAddConfig, ClaimTypeToEditConfig, validatePageConfig } from './claimConfigs';
import { ClaimDisplaySection } from './ClaimDisplaySection';
import { getString } from './strings';
import { useClaimEdit } from './useClaimEdit';

function ClaimEditPage() {
  const { claimType, currentClaimValue } = usePageParams<'ClaimEditPage'>();
  validatePageConfig(claimType);
  const config = (currentClaimValue ? ClaimTypeToEditConfig : ClaimTypeToAddConfig)[claimType];
  const edit = useClaimEdit(claimType, config.privacyClaimType);
  const buttonKey = currentClaimValue
    ? 'settings_edit_claim_page_button_text'
    : 'settings_add_claim_page_button_text';

  return (
    <ClaimEditChildPage pageTitle={config.title}>
      <View style={styles.content}>
        <PageHeader
          title={config.header}
          instructions={currentClaimValue ? undefined : config.currentClaimLabel}
        />
        {!!currentClaimValue && (
          <ClaimDisplaySection label={config.currentClaimLabel} claim={currentClaimValue} />
        )}
        <View style={styles.form}>
          <ClaimInputForm
            claimType={config.privacyClaimType}
            label={config.inputLabel}
            placeholder={config.inputPlaceholder}
            value={edit.text}
            isValid={edit.status !== 'invalid'}
            errorMessage={config.inputErrorMessage}
            handleTextChange={edit.type}
            onSubmit={edit.submit}
          />
        </View>
        {!!config.note && <RivuzeText style={styles.note}>{config.note}</RivuzeText>}
        <RivuzeButtonTextStandard
          testID="submit-claim-button"
          title={getString(buttonKey)}
          allCapsTitle
          disabled={edit.status === 'sending'}
          onPress={edit.submit}
        />
      </View>

      <InputVerificationBottomSheet
        isVisible={edit.status === 'confirming'}
        verificationString={edit.formattedClaim}
        onConfirmContact={() => void edit.confirm()}
        onDismissModal={edit.closeSheet}
      />
      <DuplicateClaimDetectedBottomSheet
        isVisible={edit.status === 'duplicate'}
        claim={edit.formattedClaim}
        claimType={config.privacyClaimType}
        onDismissModal={edit.closeSheet}
      />
      <RivuzeLoadingSpinnerModal
        opaque
        visible={edit.status === 'sending'}
        delay={SPINNER_DELAY_MILLIS}
      />
    </ClaimEditChildPage>
  );
}

export default appDomainTrackAnalytics('settings_claim_edit')(ClaimEditPage);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  form: { flexGrow: 1 },
  note: {
    ...rivuzeFontsV2.small,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
});
