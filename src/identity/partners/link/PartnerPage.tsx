import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle, useSystemBack } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { PartnerLinkInfo, PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { SharingDetails } from './SharingDetails';
import { useEntitlementChoice } from './useEntitlementChoice';
import { useLinkActions } from './useLinkActions';

interface PartnerPageProps {
  status: PartnerLinkStatus;
  info: PartnerLinkInfo;
}

function LinkDate({ iso = '' }: { iso?: string }) {
  const date = DateTime.fromISO(iso);
  if (!date.isValid) return null;
  const linkCreatedDate = date.toLocaleString(DateTime.DATE_FULL);
  return (
    <RivuzeText style={styles.date}>
      {getString('third_party_link_created_on', { linkCreatedDate })}
    </RivuzeText>
  );
}

export function PartnerPage({ status, info }: PartnerPageProps) {
  const page = usePageHandle();
  const choice = useEntitlementChoice(status, info);
  const actions = useLinkActions(status.partner, info, choice);
  const [sheet, setSheet] = useState<'unlink' | 'unsaved'>();
  const names = { partnerName: status.partner.name };

  const closeSheet = () => setSheet(undefined);
  const closeSheetAnd = (action: () => void) => () => {
    closeSheet();
    action();
  };

  function leave() {
    if (choice.hasUnsavedChanges && !actions.isBusy) setSheet('unsaved');
    else page.goBack();
  }
  useSystemBack(leave);

  const buttons = status.isLinked ? (
    <>
      <RivuzeDefaultButton
        title={getString('third_party_stop_sharing')}
        onPress={() => setSheet('unlink')}
        testID="third-party-link-page-unlink-button"
      />
      {choice.hasUnsavedChanges && (
        <RivuzeLinkButton
          text={getString('third_party_save_changes')}
          onPress={actions.save}
          containerStyle={styles.link}
        />
      )}
      <LinkDate iso={status.linkCreatedDate} />
    </>
  ) : (
    <RivuzeDefaultButton
      style="primary"
      title={getString('third_party_link_button')}
      onPress={actions.link}
    />
  );

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('third_party_consent_title')}
      onBackButtonPressOverride={leave}
    >
      {actions.isBusy ? (
        <PageSpinner />
      ) : (
        <>
          <SharingDetails status={status} info={info} choice={choice} />
          <View style={styles.actions}>{buttons}</View>
        </>
      )}
      <RivuzeBottomSheetContent
        visible={sheet === 'unlink'}
        onCloseTouch={closeSheet}
        headline={getString('third_party_stop_sharing_with')}
        ctaButtonText={getString('third_party_unlink_button')}
        ctaButtonOnPress={closeSheetAnd(actions.unlink)}
        ctaButtonTestId="third-party-link-page-stop-sharing-data"
        linkButtonText={commonStrings.getString('cancel')}
        linkButtonOnPress={closeSheet}
        linkButtonTestId="third-party-link-page-cancel-bottom-sheet"
      >
        {getString('third_party_unlink_text', names)}
      </RivuzeBottomSheetContent>
      <RivuzeBottomSheetContent
        visible={sheet === 'unsaved'}
        onCloseTouch={closeSheet}
        headline={getString('third_party_entitlement_title')}
        ctaButtonText={getString('third_party_save_changes')}
        ctaButtonOnPress={closeSheetAnd(actions.saveAndLeave)}
        linkButtonText={getString('third_party_dont_save')}
        linkButtonOnPress={closeSheetAnd(page.goBack)}
      >
        {getString('third_party_entitlement_body', names)}
      </RivuzeBottomSheetContent>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  actions: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  link: { alignSelf: 'center' },
  date: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText, textAlign: 'right' },
});
