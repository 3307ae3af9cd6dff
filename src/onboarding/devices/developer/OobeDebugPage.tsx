/*
 * Shows onboarding's debug tools as tabs on one page. The selected index is the page's only state:
 * it marks the tab and picks the component that is rendered below.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { MainPage, OobeDebugInfo } from '#onboarding/frame';
import { RivuzePaginationTabs } from '#ui/buttons';
import { RivuzeChildPageContainer } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { OtaDebugView } from './OtaDebugView';

function InfoTab() {
  return (
    <ScrollView contentContainerStyle={styles.info}>
      <OobeDebugInfo />
    </ScrollView>
  );
}

const TABS = [
  { key: 'Main', title: 'Control', Content: MainPage },
  { key: 'Debug Info', title: 'Info', Content: InfoTab },
  { key: 'OTA', title: 'OTA', Content: OtaDebugView },
];
/**
 * Keeps the order of `TABS`, so the index that the tabs report also finds the matching `Content`.
 */
const OPTIONS = TABS.map(({ key, title }) => ({ title, value: key, testID: title }));

export default function OobeDebugPage() {
  const [index, setIndex] = useState(0);
  // An index outside `TABS` falls back to `MainPage`. Each tab is a different component, so a
  // switch unmounts the old one and drops its local state.
  const Content = TABS[index]?.Content ?? MainPage;

  return (
    <RivuzeChildPageContainer title="Onboarding">
      <View style={styles.tabs}>
        <RivuzePaginationTabs options={OPTIONS} selectedIndex={index} onTabSelect={setIndex} />
      </View>
      <Content />
    </RivuzeChildPageContainer>
  );
}

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingTop: rivuzeSpacing.base },
  info: { padding: rivuzeSpacing.outsideGutter },
});
