import { isIOS } from '#native';
import { deleteFile, openDirectory, writeFile } from '#native/files';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { sendFilm } from './sendFilm';
import { useDebugAction } from './useDebugAction';

/** Three chunks, and a bit more. In Base64, four letters are three bytes. */
const CONTENT_BYTES = 3_300_000;

async function sendTestFile(): Promise<string> {
  const directory = await openDirectory('movementUploadTest');
  try {
    const path = `${directory}/1.mp4`;
    await writeFile(path, 'A'.repeat((CONTENT_BYTES / 3) * 4));
    return `Uploaded to ${await sendFilm(isIOS() ? directory : path, 1)}`;
  } finally {
    await deleteFile(directory);
  }
}

/** Uploads a test file like a film, without a camera. */
export default function ChunkUploadingTestPage() {
  const { status, isBusy, run } = useDebugAction();

  return (
    <RivuzeDeveloperPage title="Chunk upload">
      <RivuzePrimaryButton
        title="Upload a test file"
        disabled={isBusy}
        onPress={() => void run('Upload', sendTestFile)}
      />
      <RivuzeText aria-live="polite">{status}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
