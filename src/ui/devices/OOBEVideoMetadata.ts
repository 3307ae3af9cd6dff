import type { FilmName } from '#native';
import { buildSettings } from '#platform/utilities';

export interface OOBEVideo {
  /**
   * The video's asset id in the media metadata service, or "local" if it's part of the application.
   */
  readonly key: string;
  /** The width in pixels. */
  readonly width: number;
  readonly height: number;
}

type Videos = Record<'FirstRun' | 'Pairing' | 'PutBandLeft' | 'PutBandRight', OOBEVideo>;

interface VideosByDevice {
  rossel: Videos;
  qzv: Videos;
  orvel_device_3: Partial<Videos> & Pick<Videos, 'FirstRun'>;
  unknown: Partial<Videos>;
}

/**
 * Creates the data of a hosted video. Its id is a build setting, which is read only when it's used.
 */
function hosted(name: FilmName, width: number, height: number): OOBEVideo {
  return {
    get key() {
      return buildSettings.get(`mediaMetadataAsset${name}`);
    },
    width,
    height,
  };
}

const local: OOBEVideo = { key: 'local', width: 1280, height: 720 };

/** The videos of the set-up and of the band guide. */
export const OOBEVideoMetadata: VideosByDevice = {
  rossel: {
    FirstRun: hosted('RosselFirstRun', 384, 831),
    Pairing: hosted('RosselPairing', 1024, 900),
    PutBandLeft: hosted('RosselPutBandLeft', 1080, 650),
    PutBandRight: hosted('RosselPutBandRight', 1080, 650),
  },
  qzv: {
    FirstRun: hosted('QzvFirstRun', 1242, 2688),
    Pairing: local,
    PutBandLeft: local,
    PutBandRight: local,
  },
  orvel_device_3: { FirstRun: hosted('OrvelDevice3FirstRun', 1242, 2688) },
  unknown: {},
};

export function getAspectRatio({ width, height }: OOBEVideo): number {
  return width / height;
}
