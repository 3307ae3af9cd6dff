import { useState } from 'react';

import { createTimeWindow } from '#platform/relative-time';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';

import { openDetailPage } from '../../landing/figures';

const PAGES = [
  'ambientLightLevel',
  'lightDisturbances',
  'roomHumidity',
  'roomTemperature',
] as const;

interface IngressProps {
  visible: boolean;
  onCloseTouch: () => void;
}

/** Leads to the pages of the room, which the landing page may hide. */
export function DebugEnvironmentDetailsIngressSelectionModal(props: IngressProps) {
  return (
    <RivuzeBottomSheet {...props} accessibilityLabel="Detail pages">
      {PAGES.map((page) => (
        <RivuzeButtonTextTransparent
          key={page}
          testID={page}
          title={page}
          onPress={() => {
            openDetailPage(page, createTimeWindow('D'));
            props.onCloseTouch();
          }}
        />
      ))}
    </RivuzeBottomSheet>
  );
}

DebugEnvironmentDetailsIngressSelectionModal.use = function useIngress() {
  const [visible, setVisible] = useState(false);
  return {
    requestShow: () => setVisible(true),
    component: (
      <DebugEnvironmentDetailsIngressSelectionModal
        visible={visible}
        onCloseTouch={() => setVisible(false)}
      />
    ),
  };
};
