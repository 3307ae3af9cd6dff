import { use } from 'react';
import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, selectStyleForMireoLite } from '#ui/tokens';

import { sleepLocalization, type SleepStringKey } from '../../../strings';
import { type Help, OpenHelpContext } from './NightHelp';

const { getString } = sleepLocalization;

export interface TroubleshootingMessage {
  titleLoc: SleepStringKey;
  help?: Help;
}

interface MessageProps extends TroubleshootingMessage {
  testID?: string;
  /** A press reacts from this place on the screen to the right. Left of it, only the link does. */
  reactsFrom?: number;
}

/** Why there is no night, and what to do about it. Its help opens in the `NightHelp` around it. */
export function SleepLandingTroubleshootingRowMessageBase(props: MessageProps) {
  const { testID, titleLoc, help, reactsFrom = 0 } = props;
  const open = use(OpenHelpContext);
  const openHelp = () => help && open(help);

  function pressText({ nativeEvent }: GestureResponderEvent) {
    // A press by keyboard or screen reader has no place.
    const hasPlace = nativeEvent.pageX > 0;
    if (!hasPlace || nativeEvent.pageX >= reactsFrom) openHelp();
  }

  return (
    <View testID={testID} style={styles.block}>
      {help ? (
        <Pressable testID="more-info-button" role="button" onPress={pressText}>
          <RivuzeText style={styles.text}>
            {`${getString(titleLoc)} `}
            <RivuzeText role="none" onPress={openHelp} style={styles.link}>
              {getString(help.linkLoc)}
            </RivuzeText>
          </RivuzeText>
        </Pressable>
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
