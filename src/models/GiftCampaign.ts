/** A greeting card of the campaign. Pictures are whole links. */
export interface GiftCardTheme {
  /** Never 0, which stands for no card. */
  id: number;
  imgMain?: string;
  /** A small picture for the card's choice. */
  imgCenter?: string;
  bgColor?: string;
  borderColor?: string;
  bgColorCheck?: string;
  borderColorCheck?: string;
  checkTinColor?: string;
}

/** How the greeting campaign looks, as the operator set it up. Pictures are whole links. */
export interface GiftCampaignConfig {
  imgBg?: string;
  arrayData?: GiftCardTheme[];
  primaryColor?: string;
  txtPlaceHolder?: string;
  txtPlaceHolderColor?: string;
  imgPlaceHolder?: string;
  imgBtnShare?: string;
  imgBtnBack?: string;
  imgBtnHelp?: string;
  imgBtnClose?: string;
  imgFooter?: string;
  bgFooter?: string;
  /** The thread that explains the campaign. */
  idForumHelp?: string;
}

/** The greeting that an invitation link opens. */
export interface GiftInvite {
  idTheme: number;
  sendFrom?: { avatar?: string; fullname?: string };
  text?: string;
}

export interface EventCardConfig {
  title?: { content?: string; color?: string };
  backgroundColor?: string;
  imageUrl?: string;
  button?: { text?: string; textColor?: string; backgroundColor?: string };
}
