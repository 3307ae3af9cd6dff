/*
 * Shows the camera picture above a column of buttons, each of which runs one call on the native
 * camera manager. The call goes through `tell`, and the lines kept by `useLines` are joined into
 * one selectable text at the bottom. Saved pictures and recordings share the debug directory,
 * whose path is worked out anew before either is written.
 */
import { fileSystem, pathFrom } from '#camera-workouts/base';
import { DirNames } from '#camera-workouts/vocabulary';
import { ZNCameraManager } from '#native';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { CameraPicture } from './rows/CameraPicture';
import { useLines } from './rows/useLines';

/**
 * Callers use the path that `mkdir` resolves to, so they must wait for this before they write.
 */
async function openDebugDirectory(): Promise<string> {
  const caches = await fileSystem.getDomainCachesDir();
  return fileSystem.mkdir(pathFrom(caches, DirNames.DEBUG));
}

/**
 * The time in the name gives frames saved at different milliseconds their own files.
 */
async function saveFrame(): Promise<string> {
  const path = pathFrom(await openDebugDirectory(), `frame_${Date.now()}.jpg`);
  await ZNCameraManager.saveCameraFrame(path);
  return path;
}

/**
 * An entry here is all a new button needs: its name is the title, the React key and the first
 * argument of `tell`.
 */
const ACTIONS: Readonly<Record<string, () => Promise<unknown>>> = {
  'Describe the camera': () => ZNCameraManager.getCameraMetadata(),
  'Describe the picture': () => ZNCameraManager.getCameraFrameInfo(),
  'Save the picture': saveFrame,
  'Start a recording': async () =>
    ZNCameraManager.startRecordVideo(await openDebugDirectory(), null),
  'Stop the recording': () => ZNCameraManager.stopRecordVideo(),
};

/** Tests the camera without a workout. Recordings are saved in the directory for debugging. */
export default function CameraDebuggingPage() {
  const { lines, tell } = useLines();
  return (
    <RivuzeDeveloperPage title="Camera">
      <CameraPicture />
      {Object.entries(ACTIONS).map(([name, action]) => (
        <RivuzeSecondaryButton key={name} title={name} onPress={() => void tell(name, action)} />
      ))}
      <RivuzeText selectable>{lines.join('\n')}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
