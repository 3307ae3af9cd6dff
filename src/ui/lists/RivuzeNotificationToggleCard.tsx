import { StyleSheet, View } from 'react-native';

import { RivuzeToggleSwitch, type RivuzeToggleSwitchProps } from '#ui/buttons';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DismissButton } from './DismissButton';

interface RivuzeNotificationToggleCardProps extends Pick<
  RivuzeToggleSwitchProps,
  'beforeValueChange' | 'onValueChange'
> {
  title: string;
  message: string;
  dismissible?: boolean;
  onDismiss?: () => void;
}

/**
 * A card that asks to switch a notification on. Its switch stays off, because the caller then
 * removes the card.
 */
export function RivuzeNotificationToggleCard({
  title,
  message,
  dismissible = true,
  onDismiss,
  beforeValueChange,
  onValueChange,
}: RivuzeNotificationToggleCardProps) {
  return (
    <View style={styles.frame}>
      <RivuzeShadow shadowStyle="shadow200" borderRadius={cornerRadius}>
        <View style={styles.card}>
          <View style={styles.texts}>
            <RivuzeText style={styles.title}>{title}</RivuzeText>
            <RivuzeText style={styles.message}>{message}</RivuzeText>
          </View>
          <View style={styles.controls}>
            {dismissible && <DismissButton title={title} onPress={onDismiss} />}
            <View style={styles.switchBox}>
              <RivuzeToggleSwitch
                accessibilityLabel={title}
                value={false}
                allowForceUpdates
                beforeValueChange={beforeValueChange}
                onValueChange={onValueChange}
              />
            </View>
          </View>
        </View>
      </RivuzeShadow>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { margin: rivuzeSpacing.base },
  card: {
    flexDirection: 'row',
    gap: rivuzeSpacing.small,
    paddingLeft: rivuzeSpacing.medium,
    paddingTop: rivuzeSpacing.base,
    paddingRight: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  texts: { flex: 1, gap: rivuzeSpacing.base, paddingBottom: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  message: { color: rivuzeColorsV2.coreDark },
  controls: {
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.base,
  },
  switchBox: { alignItems: 'center', justifyContent: 'center', width: 64, height: 40 },
});
