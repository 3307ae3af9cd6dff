import { loadWhenShown } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    MyLabsDomainDetailPage: {
      pageId: string;
      slotName: string;
      /** Tells the service which content is meant. */
      requestCustomMetadata?: Readonly<Record<string, string>>;
      content?: { contentId: string; contentType: string; revisionId: string };
    };
  }
}

/** The screen of "MyLabsDomainDetailPage". It draws its own header. */
export const DomainDetailPage = loadWhenShown(() => import('./detail-page/DomainDetailPage'));
