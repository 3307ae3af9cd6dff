import Square from 'lucide-react-native/icons/square';
import SquareCheck from 'lucide-react-native/icons/square-check';
import { Pressable, StyleSheet, View } from 'react-native';

import { testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = bedsideLocalization;

const IcoOff = wrapSvgWithColor(Square, rivuzeColorsV2.core800);
const IcoOn = wrapSvgWithColor(SquareCheck, rivuzeColorsV2.brand600);

interface SavePasswordProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** Asks whether the maker may store the password for the next device. */
export function SavePassword({ isOn, onChange }: SavePasswordProps) {
  const Icon = isOn ? IcoOn : IcoOff;

  return (
    <View style={styles.group}>
      <Pressable
        {...testProps('SavePasswordCheckbox')}
        role="checkbox"
        aria-checked={isOn}
        aria-label={getString('oobe_wifi_save_password_to_corvane')}
        onPress={() => onChange(!isOn)}
        style={styles.row}
      >
        <Icon width={24} height={24} />
        <RivuzeText style={styles.text}>
          {getString('oobe_wifi_save_password_to_corvane')}
        </RivuzeText>
      </Pressable>
      <RivuzeLinkButton
        isStacked
        testID="LearnMoreLink"
        text={getString('oobe_wifi_learn_more')}
        onPress={() => navigate('NocturoWifiLearnMorePage')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { alignItems: 'flex-start' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
  },
  text: { ...rivuzeFontsV2.base, flexShrink: 1 },
});
