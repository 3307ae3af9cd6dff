import type { FunctionComponent, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { usePageHandle, useSystemBack } from '#core/navigation';
import { NativePicture } from '#native/picture';
import { RivuzeVideoPlayer } from '#ui/media-player';
import { usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcTitleHeader } from '../../common/views';

interface ScanSetupScreenProps {
  title: string;
  subtitle?: string;
  /** The first of these three that is given fills the rest of the screen. */
  svgSource?: FunctionComponent<SvgProps>;
  /** The address of a picture. */
  imageSource?: string;
  /** The address of a film. */
  videoSource?: string;
  /** Content in place of a picture or film. */
  children?: ReactNode;
  /** The step's buttons. */
  footer?: ReactNode;
  /** Called by the cross and by the phone's back button. By default, the page goes back. */
  back?: () => void;
}

function Media({ svgSource: Drawing, imageSource, videoSource, children }: ScanSetupScreenProps) {
  if (Drawing) return <Drawing width="100%" height="100%" />;
  if (imageSource) {
    return <NativePicture uri={imageSource} resizeMode="contain" style={StyleSheet.absoluteFill} />;
  }
  if (videoSource) {
    return (
      <RivuzeVideoPlayer
        metricName="vbc_setup_video"
        source={{ uri: videoSource }}
        resizeMode="cover"
        repeat
        playWhenInactive
        allowsExternalPlayback={false}
        videoStyle={StyleSheet.absoluteFill}
      />
    );
  }
  return (
    // This scrolls only if large letters need more than the screen.
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.children}>
      {children}
    </ScrollView>
  );
}

/** The look of all steps before the camera. */
export function ScanSetupScreen(props: ScanSetupScreenProps) {
  const { goBack } = usePageHandle();
  const { title, subtitle, footer, back = goBack } = props;
  const { bottom } = usePageInsets();
  useSystemBack(back);

  return (
    <View style={styles.page}>
      <VbcTitleHeader title={title} back={back} />
      {!!subtitle && <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>}
      <View style={styles.rest}>
        <Media {...props} />
      </View>
      {footer && <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  subtitle: { ...rivuzeFontsV2.base, marginHorizontal: rivuzeSpacing.medium },
  rest: { flex: 1, marginTop: rivuzeSpacing.medium },
  children: { flexGrow: 1 },
  footer: { marginHorizontal: rivuzeSpacing.medium, marginVertical: rivuzeSpacing.base },
});
