import { buildSettings } from '#platform/utilities';

export function helpArticleAddress(article: string): string {
  return `${buildSettings.get('customerHelpUrl')}?nodeId=${article}`;
}
