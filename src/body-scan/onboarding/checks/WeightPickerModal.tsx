import { StyleSheet } from 'react-native';

import type { WeightPickerModalProps } from '#fitness-plan';
import { RivuzeWeightPicker } from '#ui/pickers';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { VbcProfileLoader } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { SaveButton } from './SaveButton';
import { tellOfSavedWeight } from './saving';
import { findMissing, isComplete, type ScannableProfile } from './ScannableProfile';
import { useManualWeight } from './useManualWeight';

interface WeightPickerProps {
  profile: ScannableProfile;
  onDone: () => void;
}

function WeightPicker({ profile, onDone }: WeightPickerProps) {
  const { picker, save } = useManualWeight(profile);

  return (
    <>
      <RivuzeText>{vbcLocalization('vbc_weight_description')}</RivuzeText>
      <RivuzeWeightPicker {...picker} />
      <SaveButton
        title={vbcLocalization('vbc_weight_save')}
        save={save}
        onSaved={onDone}
        testID="vbcPickerDone"
      />
    </>
  );
}

/**
 * The weight picker in a sheet, for pages of other rooms. It also saves the weight in the scan
 * history.
 */
export default function WeightPickerModal({
  visible,
  onCloseTouch,
  onDone,
}: WeightPickerModalProps) {
  return (
    <RivuzeBottomSheet
      visible={visible}
      onCloseTouch={onCloseTouch}
      title={vbcLocalization('vbc_weight_title')}
      contentContainerStyleOverride={styles.content}
    >
      <VbcProfileLoader>
        {(profile) =>
          isComplete(profile) ? (
            <WeightPicker
              profile={profile}
              onDone={() => {
                tellOfSavedWeight();
                onDone();
              }}
            />
          ) : (
            <RivuzeText>
              {vbcLocalization(`vbc_invalid_${findMissing(profile) ?? 'age'}_body`)}
            </RivuzeText>
          )
        }
      </VbcProfileLoader>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.small },
});
