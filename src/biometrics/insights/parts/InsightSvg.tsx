import { View } from 'react-native';

import { RenderGuard } from '#home/cards';
import { NativePicture } from '#native/picture';
import { describeError } from '#platform/utilities';

import { errorLog } from '../telemetry';

interface InsightSvgProps {
  imageUri?: string;
  width: number;
  height: number;
}

function logFailure(error: Error) {
  errorLog.error(`Failed to render SVG with error: ${describeError(error)}`);
}

/** A vector picture from an address. If it's missing or fails, its place stays empty. */
export function InsightSvg({ imageUri, width, height }: InsightSvgProps) {
  const size = { width, height };

  return (
    <View style={size}>
      {!!imageUri && (
        <RenderGuard source={imageUri} onError={logFailure}>
          <NativePicture
            uri={imageUri}
            kind="vector"
            resizeMode="contain"
            style={size}
            onError={logFailure}
          />
        </RenderGuard>
      )}
    </View>
  );
}
