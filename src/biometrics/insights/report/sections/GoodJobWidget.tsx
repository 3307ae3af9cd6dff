import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

import { SectionHeading, type SectionHeadingProps } from './SectionHeading';
import { sectionStyles } from './sectionStyles';

/** A section whose children are the contributing factors. */
export function GoodJobWidget({ children, ...heading }: PropsWithChildren<SectionHeadingProps>) {
  return (
    <View style={[sectionStyles.section, styles.tinted]}>
      <SectionHeading {...heading} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tinted: { backgroundColor: rivuzeColorsV2.core100 } });
