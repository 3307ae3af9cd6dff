import { type ComponentType, useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, View } from 'react-native';

import { testProps } from '#bedside/device';
import { usePageHandle, usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { log, noteBackPress } from './actions';
import type { GuideSection } from './GuideSection';
import { getString } from './parts';
import {
  ButtonsSection,
  DeviceOverviewSection,
  InterferenceSection,
  PositionSection,
  SpeakersSection,
} from './sections';
import { StatusSection } from './StatusSection';
import { useTimeSpent } from './useTimeSpent';

const SECTIONS: readonly { key: GuideSection; Body: ComponentType; testID?: string }[] = [
  { key: 'DeviceOverview', Body: DeviceOverviewSection },
  { key: 'DeviceButton', Body: ButtonsSection },
  { key: 'SleepInterference', Body: InterferenceSection, testID: 'qsgSleepInterference' },
  { key: 'DevicePosition', Body: PositionSection },
  { key: 'BrennaDeviceSetup', Body: SpeakersSection },
  { key: 'DeviceStatus', Body: StatusSection },
];

/** The guide to the device, on one long page. It can open at one of its sections. */
export default function NocturoQuickStartGuidePage() {
  const page = usePageHandle();
  const params = usePageParams<'NocturoQuickStartGuidePage'>();
  // The section to open at. Later parameters change nothing.
  const [target] = useState(params?.scrollTo);
  const scrollView = useRef<ScrollViewInstance>(null);
  const hasScrolled = useRef(false);
  useTimeSpent(target === 'SleepInterference');
  useEffect(() => log.info('Rendering quick start guide page'));

  function scrollOnce(section: GuideSection, y: number) {
    if (section !== target || hasScrolled.current) return;
    hasScrolled.current = true;
    scrollView.current?.scrollTo({ y, animated: false });
  }

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('qsg_page_title')}
      scrollViewRef={scrollView}
      onBackButtonPressOverride={() => {
        noteBackPress();
        page.goBack();
      }}
    >
      {SECTIONS.map(({ key, Body, testID }) => (
        <View
          key={key}
          {...(testID !== undefined && testProps(testID))}
          onLayout={({ nativeEvent }) => scrollOnce(key, nativeEvent.layout.y)}
        >
          <Body />
        </View>
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
