import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goToBluetoothSettings, isIOS } from '#native';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import {
  OsAppAndroid,
  OsAppIos,
  OsBluetoothAndroid,
  OsBluetoothIos,
  OsInfoIos,
  OsSettingsIos,
  OsToggleAndroid,
  OsToggleIos,
} from './systemPictures';

const ANDROID_STEPS = [
  [OsBluetoothAndroid, 'settings_text_messages_map_permission_instructions_android_1'],
  [OsToggleAndroid, 'settings_text_messages_map_permission_instructions_android_2'],
  [OsAppAndroid, 'settings_text_messages_map_permission_instructions_android_3'],
] as const;

const IOS_STEPS = [
  [OsSettingsIos, 'settings_text_messages_map_permission_instructions_ios_1'],
  [OsBluetoothIos, 'settings_text_messages_map_permission_instructions_ios_2'],
  [OsInfoIos, 'settings_text_messages_map_permission_instructions_ios_3'],
  [OsToggleIos, 'settings_text_messages_map_permission_instructions_ios_4'],
  [OsAppIos, 'settings_text_messages_map_permission_instructions_ios_5'],
] as const;

export function MapInstructions() {
  const [isHelpShown, setHelpShown] = useState(false);
  const closeHelp = () => setHelpShown(false);
  const isAndroid = !isIOS();

  return (
    <View style={styles.instructions}>
      <View style={styles.box}>
        {isAndroid && (
          <RivuzeText role="heading" aria-level={3} style={rivuzeFontsV2.h5}>
            {getString('settings_text_messages_map_permission_instructions_header')}
          </RivuzeText>
        )}
        <View role="list" style={styles.steps}>
          {(isAndroid ? ANDROID_STEPS : IOS_STEPS).map(([Picture, key]) => (
            <View key={key} role="listitem" style={styles.step}>
              <Picture />
              <RivuzeText style={styles.stepText}>{getString(key)}</RivuzeText>
            </View>
          ))}
        </View>
      </View>

      {isAndroid && (
        <RivuzeButtonTextStandard
          title={getString('settings_text_messages_map_permission_instructions_settings')}
          onPress={goToBluetoothSettings}
          testID="go-to-settings-button"
        />
      )}
      <RivuzeButtonTextTransparent
        title={getString('settings_text_messages_map_permission_instructions_more_help')}
        onPress={() => setHelpShown(true)}
        testID="more-help-button"
      />

      <RivuzeBottomSheetContent
        visible={isHelpShown}
        onCloseTouch={closeHelp}
        headline={getString(
          'settings_text_messages_map_permission_instructions_more_help_modal_title',
        )}
        ctaButtonText={getString(
          'settings_text_messages_map_permission_instructions_more_help_modal_close',
        )}
        ctaButtonOnPress={closeHelp}
      >
        {getString('settings_text_messages_map_permission_instructions_more_help_modal_content')}
      </RivuzeBottomSheetContent>
    </View>
  );
}

const styles = StyleSheet.create({
  instructions: { gap: rivuzeSpacing.small },
  box: {
    gap: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.base,
    padding: rivuzeSpacing.insideGutter,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.core400,
  },
  steps: { gap: rivuzeSpacing.base },
  step: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  stepText: { flex: 1 },
});
