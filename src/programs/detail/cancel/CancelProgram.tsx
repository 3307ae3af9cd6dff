import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { getString, type UserExperimentWrapper } from '#programs/base';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { cancelProgram } from './cancelProgram';
import { CancelWorkshopBottomSheet } from './CancelWorkshopBottomSheet';

interface CancelProgramProps {
  wrapper: UserExperimentWrapper;
  domainId: string;
  openSheet: string | undefined;
  onSheetChange: (sheet: 'cancel' | undefined) => void;
}

/** A button at the end of a program's page. When the program is canceled, the page closes. */
export function CancelProgram({ wrapper, domainId, openSheet, onSheetChange }: CancelProgramProps) {
  const page = usePageHandle();
  const [isCanceling, setIsCanceling] = useState(false);
  // Only the first press counts. The button can be pressed again in the same frame, and while the
  // sheet slides out.
  const isUnderWay = useRef(false);

  async function cancel() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    onSheetChange(undefined);
    setIsCanceling(true);
    if (await cancelProgram(wrapper.userExperimentInstance, domainId)) {
      page.goBack();
      return;
    }
    isUnderWay.current = false;
    setIsCanceling(false);
  }

  return (
    <>
      <RivuzeSecondaryButton
        testID="cancel"
        title={getString('ridez_cancel_workshop_button_text')}
        isLoading={isCanceling}
        onPress={() => onSheetChange('cancel')}
        containerStyle={styles.button}
      />
      <CancelWorkshopBottomSheet
        isVisible={openSheet === 'cancel'}
        onCancelWorkshop={() => void cancel()}
        onDismissModal={() => onSheetChange(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { margin: rivuzeSpacing.outsideGutter } });
