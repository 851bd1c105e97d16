const kSecret = 'passcode|apcode|token|emailtoken|session_token|api_key';
const kSecretInQuery = new RegExp(`\\b(${kSecret})=[^&]*`, 'gi');
/** Also finds a member of a JSON text that stands inside another one, where its quotes carry backslashes. */
const kSecretInJson = new RegExp(`(\\\\*"(?:${kSecret})\\\\*"\\s*:\\s*\\\\*"?)[^"\\\\,{}[\\]]+`, 'gi');
/** The quoted texts of a filter are what people typed, or their e-mail addresses. */
const kQuotedText = /'[^&]*'/g;

/** An address as it may stand in a log or a crash record. */
export function addressWithoutSecrets(address: string): string {
  return address.replace(kSecretInQuery, '$1=***').replace(kQuotedText, "'***'");
}

/** A JSON text as it may stand in a log or a crash record. */
export function jsonWithoutSecrets(json: string): string {
  return json.replace(kSecretInJson, '$1***');
}
