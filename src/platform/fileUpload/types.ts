export interface FilePart {
  /** Where the file lies on the device. */
  uri: string;
  /** The name and the content type that the server is told. */
  name: string;
  type: string;
}

export interface UploadAnswer {
  status: number;
  /** The body as text. */
  data: string;
}
