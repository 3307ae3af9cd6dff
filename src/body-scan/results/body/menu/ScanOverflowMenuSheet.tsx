import { useRef, useState } from 'react';

import { RivuzeBottomSheet, RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { goToSettingsPage, promptForPermission } from '../../../common';
import { getImageAssets } from '../../../history';
import type { VbcScan } from '../../../store';
import { vbcLocalization } from '../../../strings';
import { shouldUseGenericTexture } from '../shouldUseGenericTexture';
import { LowQualityTextureWarning } from './LowQualityTextureWarning';
import { savePhotos } from './savePhotos';
import { ScanOverflowMenuItem } from './ScanOverflowMenuItem';

export interface ScanVisibilityProps {
  measurementsVisible: boolean;
  imagesVisible: boolean;
  imagesVisibilityDisabled: boolean;
  onToggleMeasurementVisibility: () => void;
  onToggleImagesVisibility: () => void;
}

interface ScanOverflowMenuSheetProps extends ScanVisibilityProps {
  scan: VbcScan;
  visible: boolean;
  closeSheet: () => void;
}

export const hasGenericTexture = ({ vbf, gender }: VbcScan): boolean =>
  vbf !== undefined && shouldUseGenericTexture(vbf, gender);

/**
 * A menu of what can be shown, hidden and done with a scan. Saving its photos opens other
 * questions.
 */
export function ScanOverflowMenuSheet(props: ScanOverflowMenuSheetProps) {
  const { scan, visible, closeSheet, measurementsVisible, imagesVisible } = props;
  const [wasVisible, setWasVisible] = useState(false);
  const [visibleModal, setVisibleModal] = useState<'none' | 'menu' | 'save' | 'refused'>('none');
  const saving = useRef<Promise<void>>(null);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setVisibleModal(visible ? 'menu' : 'none');
  }

  const photos = getImageAssets(scan);
  const canSave = photos.length > 0 && photos.every(({ state }) => state === 'RESOLVED');

  function closeAnd(act: () => void) {
    return () => {
      closeSheet();
      act();
    };
  }

  async function askAndSave() {
    if (!(await promptForPermission('camera_roll'))) {
      setVisibleModal('refused');
      return;
    }
    closeSheet();
    await savePhotos(scan);
  }

  /** Saves the photos. A second press must not save them twice. */
  function save() {
    saving.current ??= askAndSave().finally(() => {
      saving.current = null;
    });
  }

  return (
    <>
      <RivuzeBottomSheet
        visible={visibleModal === 'menu'}
        onCloseTouch={closeSheet}
        accessibilityLabel={vbcLocalization('vbc_overflow_button_accessibility')}
      >
        {hasGenericTexture(scan) && <LowQualityTextureWarning />}
        <ScanOverflowMenuItem
          title={vbcLocalization(
            measurementsVisible ? 'vbc_menu_measurements_hide' : 'vbc_menu_measurements_show',
          )}
          testID="toggleMeasurements"
          isSeparatorEnabled
          onPress={closeAnd(props.onToggleMeasurementVisibility)}
        />
        <ScanOverflowMenuItem
          title={vbcLocalization(imagesVisible ? 'vbc_menu_photos_hide' : 'vbc_menu_photos_show')}
          testID="togglePhotos"
          disabled={props.imagesVisibilityDisabled}
          isSeparatorEnabled
          onPress={closeAnd(props.onToggleImagesVisibility)}
        />
        <ScanOverflowMenuItem
          title={vbcLocalization('vbc_menu_save_photos')}
          testID="savePhotos"
          disabled={!canSave}
          onPress={() => setVisibleModal('save')}
        />
      </RivuzeBottomSheet>

      <RivuzeBottomSheetContent
        visible={visibleModal === 'save'}
        onCloseTouch={closeSheet}
        headline={vbcLocalization('vbc_save_photos_question_title')}
        ctaButtonText={vbcLocalization('vbc_save_photos_question_save')}
        ctaButtonOnPress={save}
        linkButtonText={commonStrings.getString('cancel')}
        linkButtonOnPress={closeSheet}
      >
        {vbcLocalization('vbc_save_photos_question_body')}
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        visible={visibleModal === 'refused'}
        onCloseTouch={closeSheet}
        headline={vbcLocalization('vbc_photos_permission_title')}
        ctaButtonText={vbcLocalization('vbc_open_settings')}
        ctaButtonOnPress={closeAnd(() => void goToSettingsPage())}
      >
        {vbcLocalization('vbc_photos_permission_description')}
      </RivuzeBottomSheetContent>
    </>
  );
}
