import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoInfo, IcoOverflow } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import type { VbcScan } from '../../../store';
import { vbcLocalization } from '../../../strings';
import { WARNING_COLOR } from './LowQualityTextureWarning';
import {
  hasGenericTexture,
  ScanOverflowMenuSheet,
  type ScanVisibilityProps,
} from './ScanOverflowMenuSheet';

interface ScanOverflowMenuProps extends ScanVisibilityProps {
  scan: VbcScan;
  disabled?: boolean;
}

export function ScanOverflowMenu({ disabled, ...menu }: ScanOverflowMenuProps) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <View>
      <RivuzeSmallImageButton
        disabled={disabled}
        accessibilityLabel={vbcLocalization('vbc_overflow_button_accessibility')}
        onPress={() => setIsOpen(true)}
      >
        <IcoOverflow width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.core800} />
      </RivuzeSmallImageButton>
      {hasGenericTexture(menu.scan) && (
        <View style={styles.badge} testID="texture-badge">
          <IcoInfo width={ICON_SIZE} height={ICON_SIZE} color={WARNING_COLOR} />
        </View>
      )}
      <ScanOverflowMenuSheet {...menu} visible={isOpen} closeSheet={() => setIsOpen(false)} />
    </View>
  );
}

const ICON_SIZE = 16;

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -ICON_SIZE / 4,
    right: -ICON_SIZE / 4,
    borderRadius: ICON_SIZE / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
    pointerEvents: 'none',
  },
});
