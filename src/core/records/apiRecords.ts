/** The busy indicator of a request: the header's shimmer, the full-screen one, or none. */
export type HudMode = 'nav' | 'full' | 'none';

/** What the back end, or the client in its place, says about a failure. */
export type ApiFailure = string | {code?: number | string; message?: string};

/** What a call resolves to when it failed. */
export interface ApiErrorRecord {
  error: ApiFailure;
}

/** What a call resolves to when the reply was read: the reply's own body. */
export type ApiResponseRecord<Body = Record<string, unknown>> = Body;
