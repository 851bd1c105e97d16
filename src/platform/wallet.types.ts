export interface WalletModule {
  canAddPasses(): Promise<boolean>;
  /** Opens the wallet's own page for a signed pass; rejects any other form. */
  addPassToGoogleWallet(pass: unknown): Promise<void>;
}
