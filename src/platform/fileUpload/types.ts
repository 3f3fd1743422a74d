export interface FilePart {
  /** A local file's URI, or the address of a kept file. */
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

/** The upload got no HTTP answer. The message is the system's own, in the phone's language. */
export class NoResponseError extends Error {
  /** That of any request without an answer. */
  readonly status = 601;
}
