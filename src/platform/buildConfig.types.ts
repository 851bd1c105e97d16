export interface BuildConfigModule {
  /** The value of a build key as it was set when the app was built; undefined when the key is missing. */
  buildValue(key: string): string | undefined;
}
