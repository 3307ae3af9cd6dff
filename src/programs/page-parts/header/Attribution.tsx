import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { LabImage } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

interface AttributionProps {
  providerName: string;
  /** The logo's address. */
  providerLogoAsset?: string;
  onPress?: (providerName: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Says who offers the content. */
export function Attribution(props: AttributionProps) {
  const { providerName, providerLogoAsset, onPress, containerStyle } = props;
  return (
    <Pressable
      testID="attribution-wrapper"
      role={onPress && 'button'}
      disabled={!onPress || !providerName}
      onPress={() => onPress?.(providerName)}
      style={[styles.row, containerStyle]}
    >
      <LabImage
        testID="attribution-image"
        src={providerLogoAsset}
        width={LOGO_SIZE}
        height={LOGO_SIZE}
        styleOverride={styles.logo}
      />
      <RivuzeText testID="attribution-name" style={styles.name}>
        {providerName}
      </RivuzeText>
    </Pressable>
  );
}

const LOGO_SIZE = 40;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.large,
  },
  logo: { borderRadius: LOGO_SIZE / 2 },
  name: { flexShrink: 1 },
});
