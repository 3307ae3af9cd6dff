/*
 * Lays out a set-up page in three parts: a header with title and close button, a scrolling middle,
 * and a footer that stays put. SetupScreen takes out the props it needs itself and passes the rest
 * to SetupTitleHeader. The header pads for the top inset and the footer for the bottom one.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { PictureSpace, usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { BraskCloseButton } from '../../views/controls';

interface SetupTitleHeaderProps {
  title: string;
  /** By default, the page goes back. */
  onClose?: () => void;
}

function SetupTitleHeader({ title, onClose }: SetupTitleHeaderProps) {
  const { top } = usePageInsets();

  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <RivuzeText role="heading" aria-level={1} autoAccessibilityFocus style={styles.title}>
        {title}
      </RivuzeText>
      <BraskCloseButton style={styles.close} onPress={onClose} />
    </View>
  );
}

interface SetupScreenProps extends SetupTitleHeaderProps {
  subtitle: string;
  picture: Picture;
  /** Content below the subtitle. */
  children?: ReactNode;
  footer: ReactNode;
}

/** The look of all pages around the capture. */
export function SetupScreen(props: SetupScreenProps) {
  // What remains in header is title and onClose. The picture gets a capitalised name because JSX
  // would take a lowercase tag for a built-in element, not for a component held in a variable.
  const { subtitle, picture: Illustration, children, footer, ...header } = props;
  const { bottom } = usePageInsets();

  return (
    <View style={styles.page}>
      <SetupTitleHeader {...header} />
      {/* This scrolls only if large letters need more than the screen. */}
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>
        {children}
        <View style={styles.rest}>
          <PictureSpace height={PICTURE_HEIGHT}>
            <Illustration width="100%" height="100%" />
          </PictureSpace>
        </View>
      </ScrollView>
      <View style={{ paddingBottom: bottom }}>{footer}</View>
    </View>
  );
}

/**
 * Sits below the component that uses it, which works because it is read on render, after the
 * module has loaded.
 */
const PICTURE_HEIGHT = 240;

/**
 * Both content and rest grow, so on a tall screen the picture is centred in the height that the
 * texts leave free.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  header: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    margin: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.small,
  },
  title: { ...rivuzeFontsV2.h3, flex: 1, color: rivuzeColorsV2.brandText },
  // Aligns the cross itself with the edge of the page's content.
  close: { marginTop: -rivuzeSpacing.tiny, marginRight: -rivuzeSpacing.small },
  content: { flexGrow: 1, paddingHorizontal: rivuzeSpacing.medium },
  subtitle: { ...rivuzeFontsV2.base },
  rest: { flexGrow: 1, justifyContent: 'center', paddingVertical: rivuzeSpacing.medium },
});
