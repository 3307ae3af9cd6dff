import { StyleSheet, View } from 'react-native';

import { BIPageId, SetupPagesMetrics, useEventLoggers } from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, CloseButton, SideView, ZIndices } from '#camera-workouts/views';
import { useSystemBack } from '#core/navigation';
import { rivuzeColorsV2 } from '#ui/tokens';

interface MirroringHelpCardProps {
  showHelp: boolean;
  setShowHelp: (isShown: boolean) => void;
}

export const MirroringHelpCard = ({ showHelp, ...props }: MirroringHelpCardProps) =>
  showHelp && <OpenHelp {...props} />;

function OpenHelp({ setShowHelp }: Pick<MirroringHelpCardProps, 'setShowHelp'>) {
  const { analytics } = useEventLoggers();
  useSystemBack(() => close('mirroring_help_cancel'));

  function close(value: string) {
    const { InstructionsMirroringPage } = SetupPagesMetrics;
    analytics.logInteraction(
      BIPageId.InstructionCards,
      InstructionsMirroringPage,
      'BUTTON',
      'TAP',
      value,
    );
    setShowHelp(false);
  }

  return (
    <View style={[absoluteFillParent, styles.layer]}>
      <SideView
        animate
        title={aiwLocalization('INSTRUCTIONS_MIRRORING_HELP_TITLE')}
        subtitle={aiwLocalization('INSTRUCTIONS_MIRRORING_HELP_BODY')}
        isListedSubtitle
        primaryButtonTitle={aiwLocalization('INSTRUCTIONS_MIRRORING_HELP_CLOSE')}
        primaryButtonOnPress={() => close('mirroring_help_close')}
      />
      <CloseButton
        tintColor={rivuzeColorsV2.coreWhite}
        onPress={() => close('mirroring_help_cancel')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { zIndex: ZIndices.Override } });
