import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageEvent } from '#core/navigation';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { ThirdPartyError } from '../client/errors';
import { getPartnerLinkStatuses } from '../client/partnerService';
import type { PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { useLoading } from '../useLoading';
import { PartnerGroup } from './PartnerGroup';

async function fetchPartners() {
  const { partnerLinkStatuses } = await getPartnerLinkStatuses();
  if (partnerLinkStatuses.length === 0) throw new ThirdPartyError('The service lists no partner.');
  return partnerLinkStatuses;
}

function Partners({ statuses }: { statuses: readonly PartnerLinkStatus[] }) {
  const [isExplaining, setIsExplaining] = useState(false);
  const closeSheet = () => setIsExplaining(false);

  return (
    <>
      <View style={styles.intro}>
        <RivuzeText>{getString('third_party_link_description')}</RivuzeText>
        <RivuzeLinkButton
          text={getString('third_party_learn_more')}
          onPress={() => setIsExplaining(true)}
        />
      </View>
      <PartnerGroup
        title={getString('third_party_sharing_with')}
        statuses={statuses.filter(({ isLinked }) => isLinked)}
      />
      <PartnerGroup
        title={getString('third_party_add_an_account')}
        statuses={statuses.filter(({ isLinked }) => !isLinked)}
      />
      <RivuzeBottomSheetContent
        visible={isExplaining}
        onCloseTouch={closeSheet}
        headline={getString('third_party_learn_more_title')}
        ctaButtonText={getString('third_party_close_text')}
        ctaButtonOnPress={closeSheet}
        ctaButtonTestId="third-party-link-page-try-again"
      >
        {getString('third_party_learn_more_body')}
      </RivuzeBottomSheetContent>
    </>
  );
}

export default function ThirdPartyListPage() {
  const { loading, load } = useLoading('ThirdPartyListPage', fetchPartners);
  usePageEvent('willFocus', load);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('third_party_setting_text')}>
      {loading.status === 'loading' && <PageSpinner />}
      {loading.status === 'loaded' && <Partners statuses={loading.value} />}
      {loading.status === 'failed' && (
        <RivuzeFullPageErrorMessage networkErrorType={loading.errorType} onPressTryAgain={load} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  intro: {
    alignItems: 'flex-start',
    gap: rivuzeSpacing.small,
    margin: rivuzeSpacing.outsideGutter,
  },
});
