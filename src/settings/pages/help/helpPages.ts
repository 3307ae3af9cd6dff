import { loadWhenShown, type PageTable } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    /** With the address of a survey to open in place of the usual one. HTTPS only. */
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
