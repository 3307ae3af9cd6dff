import { Pressable, StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import { createTestIDProp } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { CardIconSource } from '../CardIcon';
import { getString } from '../strings';
import { RivuzeDomainIngressTitle } from './RivuzeDomainIngressTitle';

const RADIUS = 6;
const MIN_HEIGHT = 56;
/** Android's shadow takes room. These margins put it outside the row, so that all rows line up. */
const ANDROID_SHADOW_ROOM = { marginHorizontal: -5, marginTop: -2, marginBottom: -6 };

const LOOKS = {
  active: {
    paper: colors.coreWhite,
    pressed: colors.core100,
    title: colors.coreDark,
    link: colors.lightBaseLink,
    caret: colors.lightBaseLink,
  },
  inactive: {
    paper: colors.core400,
    pressed: colors.core300,
    title: colors.brandText,
    link: colors.brandText,
    caret: colors.core800,
  },
};

export interface RivuzeDomainIngressProps {
  ingressText: string;
  icon?: CardIconSource;
  onPress?: () => void;
  /** "inactive" is for a domain that has only past data. The default is "active". */
  showInSection?: keyof typeof LOOKS;
  /** Shows "Get started" instead of the caret. */
  ftue?: boolean;
  testID?: string;
}

/** A domain's row in the hub. It brings the gap below it, and the list brings the gutters. */
export function RivuzeDomainIngress(props: RivuzeDomainIngressProps) {
  const { ingressText, icon, onPress, showInSection = 'active', ftue, testID } = props;
  const look = LOOKS[showInSection];

  const row = (
    <Pressable
      {...createTestIDProp(testID)}
      role="button"
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: pressed ? look.pressed : look.paper },
      ]}
    >
      <RivuzeDomainIngressTitle title={ingressText} icon={icon} titleColor={look.title} />
      {ftue ? (
        <RivuzeText style={[rivuzeFontsV2.capsSmall, { color: look.link }]}>
          {getString('domain_ingress_ftue_text')}
        </RivuzeText>
      ) : (
        <CaretIcon color={look.caret} />
      )}
    </Pressable>
  );

  return (
    <View style={styles.place}>
      {showInSection === 'active' ? (
        <RivuzeShadow
          shadowStyle={isAndroid() ? 'shadow200' : 'shadow100'}
          borderRadius={RADIUS}
          style={isAndroid() && ANDROID_SHADOW_ROOM}
        >
          {row}
        </RivuzeShadow>
      ) : (
        row
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: rivuzeSpacing.small },
  row: {
    minHeight: MIN_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.insideGutter,
    paddingVertical: rivuzeSpacing.small,
    borderRadius: RADIUS,
  },
});
