import { addConnectivityEventListener, onTelvoUpload } from '#native';
import { describeError, Log } from '#platform/utilities';

const logFailure = (error: unknown) => Log.error('VoiceTone', describeError(error));

// Listeners that stay for the life of the application. Each handler is loaded with its first event.

export function initTelvoUploadModule(): void {
  onTelvoUpload((event) => {
    void import('../data/keeping').then((data) => data.handleTelvoUpload(event)).catch(logFailure);
  });
}

export function listenToBand(): void {
  addConnectivityEventListener((event) => {
    // This check comes first, so that live samples don't load a handler.
    if (event.payloadType.startsWith('MicrophoneAudioCapture')) {
      void import('../data/band')
        .then((data) => data.microphoneEventListener(event))
        .catch(logFailure);
    } else if (event.payloadType === 'SessionEvent' && event.payloadValue === 'Connected') {
      void import('../data/profile').then((data) => data.matchBand()).catch(logFailure);
    }
  });
}
