/*
 * Defines the codes for the language, theme, app type and page after login, each as a constant
 * object and a type of the same name.
 */
import { type CodeOf, enumeration, selfNamed } from './enumeration';

export const AppLanguage = { EN: 'en', FR: 'fr' } as const;
export type AppLanguage = CodeOf<typeof AppLanguage>;

export const AppTheme = enumeration(['light', 'dark']);
export type AppTheme = CodeOf<typeof AppTheme>;

export const AppType = selfNamed(['Web', 'Android', 'IOS']);
export type AppType = CodeOf<typeof AppType>;

export const PageAfterLogin = enumeration(['DASHBOARD', 'ADVANCED_TRADING']);
export type PageAfterLogin = CodeOf<typeof PageAfterLogin>;
