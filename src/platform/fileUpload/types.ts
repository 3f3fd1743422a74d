export interface FilePart {
  /** The local file URI. */
  uri: string;
  /** The file name and content type sent to the server. */
  name: string;
  type: string;
}

export interface UploadResponse {
  status: number;
  /** The body as text. */
  data: string;
}
