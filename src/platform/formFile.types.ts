export interface FormFile {
  /** Local address, with or without "file://". */
  uri: string;
  type: string;
  filename: string;
}

export interface FormFileModule {
  /** Adds a local file to a multipart form. Rejects when the file is missing. */
  appendFile(form: FormData, field: string, file: FormFile): Promise<void>;
}
