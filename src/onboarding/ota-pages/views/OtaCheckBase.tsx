import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { getSingleWordDeviceNameSubstitution } from '#connectivity/devices';
import { OOBEPageContainer } from '#onboarding/frame';
import type { StringKeyOf } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useDeviceContentVariant } from '../deviceContent';
import { getString, type StringKey } from '../strings';

interface OtaCheckBaseProps extends PropsWithChildren {
  /** The title's key. The text may contain the band's name, as `{singleWordDeviceName}`. */
  titleKey: StringKeyOf<typeof getString, 'singleWordDeviceName'>;
  descriptionKey?: StringKey;
  renderFooter?: () => ReactNode;
}

export function OtaCheckBase({ titleKey, descriptionKey, ...page }: OtaCheckBaseProps) {
  const names = getSingleWordDeviceNameSubstitution(useDeviceContentVariant());

  return (
    <OOBEPageContainer
      {...page}
      title={getString(titleKey, { singleWordDeviceName: names.single_word_device_name })}
      description={descriptionKey && getString(descriptionKey)}
    />
  );
}

export function FooterText({ textKey }: { textKey: StringKey }) {
  return <RivuzeText style={styles.footer}>{getString(textKey)}</RivuzeText>;
}

const styles = StyleSheet.create({
  footer: {
    ...rivuzeFontsV2.base,
    paddingVertical: rivuzeSpacing.base,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
