import { useState, type ComponentType } from 'react';
import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, selectStyleForMireoLite } from '#ui/tokens';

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
  /** To the left of this place on the screen only the link itself reacts. */
  reactsFrom?: number;
}

/** Why there is no night, and what to do about it. */
export function SleepLandingTroubleshootingRowMessageBase(props: MessageProps) {
  const { testID, titleLoc, help, reactsFrom = 0 } = props;
  const [isHelpVisible, setIsHelpVisible] = useState(false);

  const openHelp = () => setIsHelpVisible(true);
  const closeHelp = () => setIsHelpVisible(false);

  function pressText({ nativeEvent }: GestureResponderEvent) {
    // Keyboard and screen reader press at no place.
    const hasPlace = nativeEvent.pageX > 0;
    if (!hasPlace || nativeEvent.pageX >= reactsFrom) openHelp();
  }

  return (
    <View testID={testID} style={styles.block}>
      {help ? (
        <>
          <Pressable testID="more-info-button" role="button" onPress={pressText}>
            <RivuzeText style={styles.text}>
              {`${getString(titleLoc)} `}
              <RivuzeText role="none" onPress={openHelp} style={styles.link}>
                {getString(help.linkLoc)}
              </RivuzeText>
            </RivuzeText>
          </Pressable>
          <RivuzeBottomSheet
            testID="bottom-sheet"
            visible={isHelpVisible}
            accessibilityLabel={getString(help.linkLoc)}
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
  link: {
    ...rivuzeFontsV2.linkSmall,
    ...selectStyleForMireoLite({ textDecorationLine: 'underline' }, {}),
  },
  block: { alignItems: 'center', marginHorizontal: rivuzeSpacing.base },
  text: {
    ...rivuzeFontsV2.small,
    paddingVertical: rivuzeSpacing.small,
    color: rivuzeColorsV2.core700,
    textAlign: 'center',
  },
});
