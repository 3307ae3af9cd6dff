import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  rivuzeColors,
  rivuzeColorsV2,
  rivuzeFonts,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { type SectionHeaderProps, SectionTitle } from './SectionTitle';

/** A header that separates the sections of a detail page. */
export const RivuzeSectionHeaderEmphasized = memo(function RivuzeSectionHeaderEmphasized(
  props: SectionHeaderProps,
) {
  return (
    <View testID={props.testID} style={[emphasized.container, props.containerStyle]}>
      <SectionTitle {...props} look={emphasized} />
    </View>
  );
});

export const RivuzeSectionHeaderSubtle = memo(function RivuzeSectionHeaderSubtle(
  props: SectionHeaderProps,
) {
  return (
    <View testID={props.testID} style={[subtle.container, props.containerStyle]}>
      <SectionTitle {...props} look={subtle} />
    </View>
  );
});

export const RivuzeSectionHeaderUnderlined = memo(function RivuzeSectionHeaderUnderlined(
  props: SectionHeaderProps,
) {
  return (
    <View testID={props.testID} style={[underlined.container, props.containerStyle]}>
      <View style={underlined.line}>
        <SectionTitle {...props} look={underlined} />
      </View>
    </View>
  );
});

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: rivuzeSpacing.outsideGutter,
} as const;

const capitals = { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brand700 };
const olderBase = { ...rivuzeFonts.base, color: rivuzeColors.brand700 };

export const emphasized = StyleSheet.create({
  container: {
    ...row,
    minHeight: 46,
    ...selectStyleForMireoLite(
      { paddingTop: 18, paddingBottom: 10 },
      {
        // This covers the line of the page's header, if the section is the first element below it.
        marginTop: -1,
        paddingVertical: 12,
        borderTopWidth: 1,
        borderBottomWidth: 1,
        borderColor: rivuzeColorsV2.core400,
        backgroundColor: rivuzeColorsV2.core100,
      },
    ),
  },
  title: selectStyleForMireoLite(rivuzeFontsV2.h4, capitals),
  suffix: capitals,
});

const subtle = StyleSheet.create({
  container: {
    ...row,
    minHeight: 56,
    ...selectStyleForMireoLite({ paddingVertical: 14 }, { paddingTop: 16, paddingBottom: 20 }),
  },
  title: selectStyleForMireoLite(rivuzeFontsV2.h5, olderBase),
  suffix: olderBase,
});

const underlined = StyleSheet.create({
  container: {
    ...row,
    alignItems: 'stretch',
    ...selectStyleForMireoLite(undefined, {
      minHeight: 72,
      paddingTop: 18,
      backgroundColor: rivuzeColors.coreWhite,
    }),
  },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 2,
    borderBottomColor: rivuzeColors.core400,
    ...selectStyleForMireoLite(
      { paddingTop: 12, paddingBottom: rivuzeSpacing.micro },
      { paddingBottom: 18 },
    ),
  },
  title: selectStyleForMireoLite(rivuzeFontsV2.h4, capitals),
  suffix: capitals,
});
