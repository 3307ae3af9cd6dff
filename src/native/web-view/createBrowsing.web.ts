import { fetchPage, type Page, type Visit } from './fetchPage.web';
import { type NativeWebViewProps, REFUSED } from './NativeWebViewProps';

/** A web view's history. Only one page loads at a time. */
export function createBrowsing(show: (page: Page) => void) {
  let caller: Partial<NativeWebViewProps> = {};
  let firstUrl = '';
  let history: Page[] = [];
  let loads = 0;

  const mayLoad = (url: string) => caller.mayLoad?.(url) ?? true;

  function reportNavigation({ url, title }: Pick<Page, 'url' | 'title'>, loading: boolean) {
    caller.onNavigationStateChange?.({ url, title, loading, canGoBack: history.length > 1 });
  }

  /** Loads a page. `before` is the history behind the new page. */
  async function load(visit: Visit, before: Page[]) {
    const thisLoad = (loads += 1);
    caller.onLoadStart?.();
    reportNavigation({ url: visit.url, title: '' }, true);

    const fetched = await fetchPage(visit, mayLoad);
    if (thisLoad !== loads) return;
    if (fetched) {
      history = [...before, fetched];
      show(fetched);
    }

    // After a refused redirect, the old page stays.
    const page = history.at(-1);
    if (page) reportNavigation(page, false);
    const error = page ? page.error : REFUSED;
    if (error) caller.onError?.(error);
    else caller.onLoad?.();
  }

  function start(uri: string) {
    // The address is normalized as on a phone, which adds a slash after the host.
    firstUrl = URL.canParse(uri) ? new URL(uri).href : uri;
    history = [];
    if (mayLoad(firstUrl)) void load({ url: firstUrl }, []);
    else caller.onError?.(REFUSED);
  }

  function loadFromHistory(index: number) {
    const page = history.at(index);
    if (page) void load({ url: page.url }, history.slice(0, index));
  }

  return {
    reportTo(props: NativeWebViewProps) {
      caller = props;
    },
    start,
    stop() {
      loads += 1;
    },
    follow(visit: Visit) {
      if (mayLoad(visit.url)) void load(visit, history);
    },
    goBack: () => loadFromHistory(-2),
    reload: () => (history.length > 0 ? loadFromHistory(-1) : start(firstUrl)),
  };
}
