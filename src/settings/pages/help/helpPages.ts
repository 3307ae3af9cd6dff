import { loadWhenShown, type PageTable } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    /**
     * The help page. The parameter is the HTTPS address of a survey that replaces the usual one.
     */
    SettingsHelpPage: { customPallikUrl?: string };
    LegalAndCompliancePage: undefined;
    AppLegalNotices: undefined;
  }
}

export const helpPages = {
  SettingsHelpPage: { screen: loadWhenShown(() => import('./SettingsHelpPage')) },
  LegalAndCompliancePage: { screen: loadWhenShown(() => import('./LegalAndCompliancePage')) },
  AppLegalNotices: { screen: loadWhenShown(() => import('./AppLegalNotices')) },
} satisfies PageTable;
