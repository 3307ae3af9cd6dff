import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader, useReturn } from '#platform/loading';
import { useBehaviorSubject } from '#platform/utilities';
import { FailureBanner } from '#ui/banners';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getKnownPartners, loadPartners } from '../client/knownPartners';
import type { PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { timeLoad } from '../timeLoad';
import { PartnerGroup } from './PartnerGroup';

const load = () => timeLoad('ThirdPartyListPage', loadPartners);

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
  const { status, reload } = useAsyncLoader(load);
  const [statuses] = useBehaviorSubject(getKnownPartners().statuses);
  const hasFailed = status === 'error';
  // The list reloads on each return, as a link may have changed. The old one stays meanwhile, and a
  // failure is shown.
  useReturn(reload);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('third_party_setting_text')}>
      {hasFailed && statuses && (
        <FailureBanner
          bannerID="partners-not-updated"
          text={getString('third_party_not_updated')}
          onTryAgain={reload}
        />
      )}
      {hasFailed && !statuses && <RivuzeFullPageErrorMessage onPressTryAgain={reload} />}
      {!hasFailed && !statuses && <PageSpinner />}
      {statuses && <Partners statuses={statuses} />}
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
