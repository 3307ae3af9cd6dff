import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraManager } from '#native';
import { deleteFile } from '#native/files';
import { createLogger } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { newTakeDirectory } from '../services/upload';
import { DebugCamera, ensureCamera } from './DebugCamera';
import { sendFilm } from './sendFilm';
import { useDebugAction } from './useDebugAction';

const log = createLogger('BRASK_CAMERA_WITH_UPLOADER');

type Phase = 'off' | 'on' | 'recording' | 'filmed';

/** Films with movement's camera, and uploads the film. */
export default function CameraWithUploaderPage() {
  const [phase, setPhase] = useState<Phase>('off');
  const { status, isBusy, run } = useDebugAction();
  const film = useRef({ directory: '', path: '', since: 0, seconds: 0 });

  const leave = () => {
    const { directory } = film.current;
    // This also ends a running recording.
    void CameraManager.stopModule()
      .then(() => (directory ? deleteFile(directory) : undefined))
      .catch((error: unknown) => log.warn(`A film stays on the phone: ${String(error)}`));
  };
  useEffect(() => leave, []);

  const actions: Record<Phase, [title: string, act: () => Promise<string | void>]> = {
    off: [
      'Show the camera',
      async () => {
        await ensureCamera();
        setPhase('on');
      },
    ],
    on: [
      'Record',
      async () => {
        const directory = await newTakeDirectory(0);
        await CameraManager.startRecordVideo(directory, null);
        film.current = { directory, path: '', since: Date.now(), seconds: 0 };
        setPhase('recording');
      },
    ],
    recording: [
      'Stop',
      async () => {
        const { since } = film.current;
        // The recording may have ended by itself, and then can't be sent.
        setPhase('on');
        film.current.path = await CameraManager.stopRecordVideo();
        film.current.seconds = (Date.now() - since) / 1000;
        setPhase('filmed');
      },
    ],
    filmed: [
      'Upload',
      async () => {
        const { path, seconds, directory } = film.current;
        const key = await sendFilm(path, seconds);
        log.info(`The film is at ${key}`);
        await deleteFile(directory);
        setPhase('on');
        return `Uploaded to ${key}`;
      },
    ],
  };
  const [title, act] = actions[phase];

  return (
    <RivuzeDeveloperPage title="Movement camera">
      <DebugCamera isOn={phase !== 'off'} />
      <View style={styles.buttons}>
        <RivuzeSecondaryButton
          title={title}
          disabled={isBusy}
          onPress={() => void run(title, act)}
        />
        {phase === 'filmed' && (
          <RivuzeSecondaryButton
            title="Film again"
            disabled={isBusy}
            onPress={() =>
              void run('Deleting', async () => {
                await deleteFile(film.current.directory);
                setPhase('on');
              })
            }
          />
        )}
      </View>
      <RivuzeText aria-live="polite">{status}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: rivuzeSpacing.small },
});
