export interface ShareOptions {
  /** The subject of an e-mail, for example. */
  title?: string;
  /** The title of Android's chooser. */
  dialogTitle?: string;
}
