import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ScanSetupScreen } from '../setup/ScanSetupScreen';

export interface TutorialCardProps {
  testID?: string;
  /** The address of the card's video. */
  video?: string;
  title: string;
  subtitle?: string;
  /** A link, and the title of the sheet that it opens. */
  help?: { link: string; title: string };
  footer?: ReactNode;
  /** What the help says. */
  children?: ReactNode;
}

/** One thing to get ready before a scan. */
export function TutorialCard({
  testID,
  video,
  help,
  footer,
  children,
  ...words
}: TutorialCardProps) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);

  return (
    <View testID={testID} style={styles.card}>
      <ScanSetupScreen
        {...words}
        videoSource={video}
        footer={
          <>
            {help && (
              <RivuzeButtonTextTransparent
                title={help.link}
                testID={testID && `${testID}Help`}
                onPress={() => setIsHelpOpen(true)}
              />
            )}
            {footer}
          </>
        }
      />
      {help && (
        <RivuzeBottomSheet
          visible={isHelpOpen}
          title={help.title}
          onCloseTouch={() => setIsHelpOpen(false)}
          contentContainerStyleOverride={styles.help}
        >
          {children}
        </RivuzeBottomSheet>
      )}
    </View>
  );
}

export const tutorialCardStyles = StyleSheet.create({
  helpSubheader: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  helpSubtitle: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.base },
});

const styles = StyleSheet.create({
  card: { flex: 1 },
  help: { paddingHorizontal: rivuzeSpacing.medium },
});
