export interface CookiesModule {
  /** Forgets the cookies of all pages shown in the app. */
  clearCookies(): Promise<void>;
}
