import { StyleSheet, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { TouchableOpacityButton } from '#camera-workouts/views';
import { ErrorPicture } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { KeepScreenAliveView } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { CameraPicture, ReadinessPicture } from '../pictures';
import type { InstructionCardProps } from './InstructionCardProps';
import { InstructionLayout } from './InstructionLayout';

// The first two cards have no button to continue. They close when their condition is met.

const Waiting = ({ text }: { text: string }) => (
  <>
    <KeepScreenAliveView />
    <RivuzeText>{text}</RivuzeText>
    <View style={styles.spinner}>
      <RivuzeActivityIndicator />
    </View>
  </>
);

export const DeviceCheckCard = ({ onExit }: InstructionCardProps) => (
  <InstructionLayout
    title={aiwLocalization('DEVICE_CHECK_TITLE')}
    picture={CameraPicture}
    onExit={onExit}
  >
    <Waiting text={aiwLocalization('DEVICE_CHECK_BODY')} />
  </InstructionLayout>
);

export const LoadingDataCard = ({ onExit }: InstructionCardProps) => (
  <InstructionLayout
    title={aiwLocalization('LOADING_DATA_TITLE')}
    picture={ReadinessPicture}
    onExit={onExit}
  >
    <Waiting text={aiwLocalization('LOADING_DATA_BODY')} />
  </InstructionLayout>
);

/** This card has no button to continue. */
export const UnsupportedDeviceCard = ({ onExit }: InstructionCardProps) => (
  <InstructionLayout
    title={aiwLocalization('UNSUPPORTED_DEVICE_TITLE')}
    picture={ErrorPicture}
    onExit={onExit}
    buttons={
      <TouchableOpacityButton
        title={aiwLocalization('UNSUPPORTED_DEVICE_BUTTON')}
        onPress={onExit}
        buttonContainerStyle={styles.button}
      />
    }
  >
    <RivuzeText>{aiwLocalization('UNSUPPORTED_DEVICE_BODY')}</RivuzeText>
  </InstructionLayout>
);

const styles = StyleSheet.create({
  spinner: { alignItems: 'flex-start' },
  button: { flexGrow: 1 },
});
