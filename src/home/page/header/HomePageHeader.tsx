import type { ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { DsarBanner } from '#identity/privacy-common';
import { usePerson } from '#platform/persons';
import { LARGEST_HEADER_TEXT_SCALE, RivuzeHeaderParentText } from '#ui/headers';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { GatedMultiDeviceErrorBannerSlot } from './banners/GatedMultiDeviceErrorBannerSlot';
import { useDevices } from './devices/useDevices';
import { FeatureAwareHeaderDeviceWidget } from './FeatureAwareHeaderDeviceWidget';
import { FeatureAwareHeaderSubtitle } from './FeatureAwareHeaderSubtitle';
import { getString } from './strings';

interface HomePageHeaderProps {
  /** Greets the person by name, in place of `title`. */
  usePersonName?: boolean;
  title?: string;
  showNotificationBanners?: boolean;
  /** Components below the banners. */
  additionalComponents?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  onHeightChange?: (height: number) => void;
}

function Greeting() {
  const [{ name }] = usePerson();
  const greeting = name ? getString('hi_name', { name }) : getString('hi_name_fallback');
  return <RivuzeHeaderParentText title={greeting} style={styles.title} />;
}

/** The page's header: who the person is, how their devices are, and what is wrong with them. */
export function HomePageHeader(props: HomePageHeaderProps) {
  const devices = useDevices();
  const textScale = Math.min(useWindowDimensions().fontScale, LARGEST_HEADER_TEXT_SCALE);

  return (
    <View
      style={[styles.header, props.headerStyle]}
      onLayout={({ nativeEvent }) => props.onHeightChange?.(nativeEvent.layout.height)}
    >
      <View style={styles.information}>
        <View style={styles.texts}>
          {props.usePersonName ? (
            <Greeting />
          ) : (
            <RivuzeHeaderParentText title={props.title ?? ''} style={styles.title} />
          )}
          {/*
           * Keeps the subtitle's line free, or the whole page would move when the devices are
           * known.
           */}
          <View style={{ minHeight: rivuzeFontsV2.tiny.lineHeight * textScale }}>
            <FeatureAwareHeaderSubtitle devices={devices} />
          </View>
        </View>
        <FeatureAwareHeaderDeviceWidget devices={devices} />
      </View>
      {props.showNotificationBanners && (
        <>
          <GatedMultiDeviceErrorBannerSlot />
          <DsarBanner />
        </>
      )}
      {props.additionalComponents}
    </View>
  );
}

const styles = StyleSheet.create({
  // A banner brings a margin of 12 above it, and the last one needs the same below.
  header: {
    paddingBottom: rivuzeSpacing.small + rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  information: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.tiny,
  },
  // As high as the devices' button, which comes a moment later.
  texts: { flex: 1, justifyContent: 'center', minHeight: minTouchSize },
  title: { textAlign: 'left', color: rivuzeColorsV2.textHeaderPrimary },
});
