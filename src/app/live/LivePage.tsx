import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isStoreBuild, Log } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import {
  RivuzeLivePageContentWrapper,
  RivuzeLivePagesContext,
  RivuzeLivePagesProvider,
} from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EveningHills } from '../pages/landscapes';
import { getString } from '../strings';
import { chooseLivePage } from './chooseLivePage';
import { getLivePages, useDisabledLiveRoutes } from './disabledLiveRoutes';
import { LiveModeTab } from './LiveModeTab';

const SPINNER_SIZE = 150;

function LiveContent() {
  const { defaultLivePage } = use(RivuzeLivePagesContext);
  const names = getLivePages().map(({ name }) => name);
  const { isReady, page } = chooseLivePage(names, useDisabledLiveRoutes(), defaultLivePage);

  // Open pages stay, as a workout must not vanish when the band goes out of reach.
  const [openedPage, setOpenedPage] = useState(page);
  if (page && !openedPage) setOpenedPage(page);

  useEffect(() => {
    if (openedPage) Log.debug('LivePage', `navigating to default page ${openedPage}`);
    else Log.debug('LivePage', `still awaiting pages to be ready: ${isReady}`);
  }, [openedPage, isReady]);

  if (openedPage) return <LiveModeTab firstPage={openedPage} />;
  // If there are live pages, a store build waits until one can be used.
  if (names.length === 0 || (isReady && !isStoreBuild())) {
    return (
      <RivuzeLivePageContentWrapper fullpage backgroundImage={EveningHills}>
        <RivuzeText role="heading" style={styles.comingSoon}>
          {getString('live_page_coming_soon')}
        </RivuzeText>
      </RivuzeLivePageContentWrapper>
    );
  }
  return (
    <View style={styles.waiting}>
      <RivuzeActivityIndicator size={SPINNER_SIZE} />
    </View>
  );
}

/** The live tab's first page: the live pages of all domains, as soon as one can be used. */
export default function LivePage() {
  return (
    <RivuzeLivePagesProvider>
      <LiveContent />
    </RivuzeLivePagesProvider>
  );
}

const styles = StyleSheet.create({
  comingSoon: {
    ...rivuzeFontsV2.h4,
    margin: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
  waiting: { flex: 1, justifyContent: 'center', backgroundColor: rivuzeColorsV2.coreWhite },
});
