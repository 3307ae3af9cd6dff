import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { createTimeWindow } from '#platform/relative-time';
import { ONE_SECOND_MS, range, sleep } from '#platform/utilities';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { RivuzeTimeWindowPicker } from '#ui/calendar';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { IcoRefresh } from '#ui/icons';
import {
  RivuzeOOBEScrollingPage,
  RivuzeRefreshControl,
  RivuzeScrollingChildPage,
  RivuzeScrollingParentPage,
} from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Column } from '../parts/DeveloperPage';
import { FIRST_CHOICES } from './headerChoices';
import { HeaderControls } from './HeaderControls';

const TITLES = { Short: 'Header', Long: 'A title that is far too long for one line of a header' };

function TimeWindowSubHeader() {
  const [timeWindow, setTimeWindow] = useState(() => createTimeWindow('D'));
  return <RivuzeTimeWindowPicker timeWindow={timeWindow} onTimeWindowChanged={setTimeWindow} />;
}

const SUB_HEADERS = {
  Text: 'A line of text below the title',
  'Large Empty': <View />,
  'Time Window': <TimeWindowSubHeader />,
};

export default function HeaderDebugPage() {
  const [choices, setChoices] = useState(FIRST_CHOICES);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const title = TITLES[choices.titleLength];

  function refresh() {
    setIsRefreshing(true);
    void sleep(ONE_SECOND_MS).then(() => setIsRefreshing(false));
  }

  const content = (
    <Column>
      <HeaderControls choices={choices} onChange={setChoices} />
      {range(0, 6).map((block) => (
        <View key={block} style={styles.filler} />
      ))}
    </Column>
  );

  if (choices.header === 'OOBE-Header') {
    const footer = (
      <View style={styles.footer}>
        <RivuzeDefaultButton
          title="I am a button"
          style="primary"
          isLoading={isRefreshing}
          onPress={refresh}
        />
        <RivuzeDefaultButton title="I am another button" onPress={refresh} />
      </View>
    );
    return (
      <RivuzeOOBEScrollingPage
        title={title}
        hideHeaderLeft={!choices.isBackButton}
        headerRight={
          choices.isRightButton && (
            <RivuzeSmallImageButton
              imageSource={IcoRefresh}
              accessibilityLabel="Refresh"
              onPress={refresh}
            />
          )
        }
        footer={choices.isFooter && footer}
        contentStyleOverride={styles.withoutGutters}
      >
        {content}
      </RivuzeOOBEScrollingPage>
    );
  }

  const Page = choices.pageType === 'Parent' ? RivuzeScrollingParentPage : RivuzeScrollingChildPage;
  return (
    <Page
      title={title}
      subHeader={choices.subHeader && SUB_HEADERS[choices.subHeader]}
      headerLeft={choices.isBackButton && <RivuzeHeaderBackButton onPress={back} />}
      headerMode={choices.headerMode}
      refreshControl={
        choices.isRefreshCallback ? (
          <RivuzeRefreshControl refreshing={isRefreshing} onRefresh={refresh} />
        ) : undefined
      }
    >
      {content}
    </Page>
  );
}

const styles = StyleSheet.create({
  filler: {
    height: 2 * rivuzeSpacing.huge,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core200,
  },
  footer: { gap: rivuzeSpacing.small },
  withoutGutters: { paddingHorizontal: 0 },
});
