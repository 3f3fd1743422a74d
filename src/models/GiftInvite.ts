/** A greeting that is sent by link. */
export interface GiftInvite {
  /** The chosen card of the campaign; 0 for none. */
  idTheme: number;
  sendFrom: { avatar: string; fullname: string };
  text: string;
}
