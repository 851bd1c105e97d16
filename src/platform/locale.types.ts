export interface LocaleModule {
  /** Tag of the interface language, such as "pt-BR". */
  interfaceLanguage(): string | undefined;
  /** IANA name of the device's time zone, such as "Europe/Lisbon". */
  timeZone(): string;
}
