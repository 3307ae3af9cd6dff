import { StyleSheet, View, type ViewStyle } from 'react-native';

import { range } from '#platform/utilities';

import { Columns } from '../layout/arrangements';
import { colors } from '../theme/colors';
import type { ComponentTheme } from '../theme/resolveTheme';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoComponent, type MireoComponentProps } from './MireoComponent';

const paginationTheme: ComponentTheme<{ dotStyle?: ViewStyle; containerStyle?: ViewStyle }> = {
  default: {
    dotStyle: {
      width: 10,
      height: 10,
      borderRadius: 5,
      backgroundColor: colors.dark.background.primary,
    },
    containerStyle: { paddingVertical: 0 },
    __dark: { dotStyle: { backgroundColor: colors.light.background.primary } },
  },
};

export interface MireoPaginationProps extends MireoComponentProps {
  activeDotIndex: number;
  dotsLength: number;
}

export function MireoPagination({ activeDotIndex, dotsLength, ...box }: MireoPaginationProps) {
  const { dotStyle, containerStyle } = useThemeProps(paginationTheme);

  return (
    <MireoComponent
      accessible
      role="img"
      aria-label={`Page ${activeDotIndex + 1} of ${dotsLength}`}
      {...box}
    >
      <Columns alignX="center" space={2} style={containerStyle}>
        {range(0, dotsLength).map((index) => (
          <View key={index} style={[dotStyle, index !== activeDotIndex && styles.inactive]} />
        ))}
      </Columns>
    </MireoComponent>
  );
}

const styles = StyleSheet.create({ inactive: { opacity: 0.4, transform: [{ scale: 0.7 }] } });
