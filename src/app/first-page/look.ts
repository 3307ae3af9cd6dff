import { StyleSheet } from 'react-native';

// The few values that this one page needs. They go with it, once the kit's tokens stand.
export const colors = {
  action: '#008673',
  activity: '#E31F64',
  error: '#b01926',
  line: '#D3DEDB',
  pressed: '#006A63',
  resting: '#F2F5F2',
  white: '#FFFFFF',
};

export const spacing = { small: 8, base: 16, medium: 24, touch: 48 };

export const textStyles = StyleSheet.create({
  title: { fontFamily: 'IBMPlexSans_600SemiBold', fontSize: 28, lineHeight: 36, color: '#00464F' },
  body: { fontFamily: 'IBMPlexSans_400Regular', fontSize: 15, lineHeight: 22, color: '#4C5D61' },
  graph: { fontFamily: 'IBMPlexMono_400Regular', fontSize: 11, lineHeight: 12, color: '#4C5D61' },
  button: {
    fontFamily: 'IBMPlexSans_600SemiBold',
    fontSize: 15,
    lineHeight: 20,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
});
