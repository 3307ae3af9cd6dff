import { MediaMetadataClient } from '#platform/media-metadata';
import type { MediaPlaylist } from '#programs/base';
import type { PlaylistItem } from '#ui/media-player';

/** A playlist whose films, sounds and pictures have addresses. */
export interface MediaList {
  title: string;
  /** Stands for it in a list. Of one without films or sounds, it's all there is to see. */
  picture?: string;
  /** One that nobody knows has no address: it stays in its place, and the player says so. */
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
