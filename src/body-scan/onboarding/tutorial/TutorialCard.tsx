import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeHelpLink } from '#ui/sheets';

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
  /** The text of the help. */
  children?: ReactNode;
}

/** Shows one thing to get ready before a scan. */
export function TutorialCard({
  testID,
  video,
  help,
  footer,
  children,
  ...words
}: TutorialCardProps) {
  return (
    <View testID={testID} style={styles.card}>
      <ScanSetupScreen
        {...words}
        videoSource={video}
        footer={
          <>
            {help && (
              <RivuzeHelpLink
                text={help.link}
                title={help.title}
                testID={testID && `${testID}Help`}
              >
                {children}
              </RivuzeHelpLink>
            )}
            {footer}
          </>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { flex: 1 } });
