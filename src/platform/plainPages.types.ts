export interface PlainPagesModule {
  /** Whether the app may show this page itself: pages without encryption can be kept from it. */
  canShowPage(address: string): boolean;
}
