import { useState, type ComponentType } from 'react';
import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization, type SleepStringKey } from '../../../strings';

const { getString } = sleepLocalization;

export interface TroubleshootingMessage {
  titleLoc: SleepStringKey;
  help?: {
    linkLoc: SleepStringKey;
    /** What the sheet holds. */
    Content: ComponentType<{ onClose: () => void }>;
  };
}

interface MessageProps extends TroubleshootingMessage {
  testID?: string;
  /** What is touched to the left of this place on the screen isn't the link. */
  linkLeft?: number;
}

/** Why there is no night, and what to do about it. */
export function SleepLandingTroubleshootingRowMessageBase(props: MessageProps) {
  const { testID, titleLoc, help, linkLeft = 0 } = props;
  const [isHelpVisible, setIsHelpVisible] = useState(false);

  function openHelp({ nativeEvent }: GestureResponderEvent) {
    // Keyboard and screen reader press at no place.
    const isBesideLink = nativeEvent.pageX > 0 && nativeEvent.pageX < linkLeft;
    if (!isBesideLink) setIsHelpVisible(true);
  }
  const closeHelp = () => setIsHelpVisible(false);

  return (
    <View testID={testID} style={styles.block}>
      {help ? (
        <>
          <Pressable testID="more-info-button" role="button" onPress={openHelp}>
            <RivuzeText style={styles.text}>
              {`${getString(titleLoc)} `}
              <RivuzeText style={rivuzeFontsV2.linkSmall}>{getString(help.linkLoc)}</RivuzeText>
            </RivuzeText>
          </Pressable>
          <RivuzeBottomSheet
            testID="bottom-sheet"
            visible={isHelpVisible}
            accessibilityLabel={getString('sleep_simplified_help_title')}
            onCloseTouch={closeHelp}
          >
            <help.Content onClose={closeHelp} />
          </RivuzeBottomSheet>
        </>
      ) : (
        <RivuzeText style={styles.text}>{getString(titleLoc)}</RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', marginHorizontal: rivuzeSpacing.base },
  text: {
    ...rivuzeFontsV2.small,
    paddingVertical: rivuzeSpacing.small,
    color: rivuzeColorsV2.core700,
    textAlign: 'center',
  },
});
