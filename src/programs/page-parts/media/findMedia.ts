import { MediaMetadataClient } from '#platform/media-metadata';
import type { MediaPlaylist } from '#programs/base';
import type { PlaylistItem } from '#ui/media-player';

/** A playlist with the addresses of its films, sounds and pictures. */
export interface MediaList {
  title: string;
  /** The playlist's picture in a list. If it has no films or sounds, this is all that it shows. */
  picture?: string;
  /**
   * The films and sounds. An unknown one has no address, but keeps its place, and the player says
   * so.
   */
  clips: (PlaylistItem & { assetId: string })[];
  isSound: boolean;
}

export async function findMedia(playlists: readonly MediaPlaylist[]): Promise<MediaList[]> {
  const assets = playlists.flatMap((playlist) => playlist.assets);
  const idsOf = (wantsPictures: boolean) =>
    assets.filter(({ type }) => (type === 'Picture') === wantsPictures).map(({ id }) => id);
  const [films, pictures] = await Promise.all([
    MediaMetadataClient.getVideoMetadataMapForAssetIds(idsOf(false)),
    MediaMetadataClient.getImageSrcMapForAssetIds(idsOf(true)),
  ]);

  return playlists.map(({ title, assets: ownAssets }) => {
    const ownPicture = ownAssets.map(({ id }) => pictures.get(id)).find(Boolean);
    const played = ownAssets.filter(({ type }) => type !== 'Picture');
    const clips = played.map(({ id }) => {
      const { location = '', metadata } = films.get(id) ?? {};
      return {
        assetId: id,
        mediaId: metadata?.mediaId ?? id,
        file: location,
        title,
        image: metadata?.imageLink ?? ownPicture,
      };
    });
    return {
      title,
      picture: ownPicture ?? clips[0]?.image,
      clips,
      isSound: played.length > 0 && played.every(({ type }) => type === 'Audio'),
    };
  });
}
