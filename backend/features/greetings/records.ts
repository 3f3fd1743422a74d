export interface Greeting {
  /** The secret part of its link. */
  id: string;
  senderId: number;
  cardId: number;
  text: string;
  /** Who has accepted or declined it; the latest answer counts. */
  answers: Record<number, boolean>;
}

declare module '../../core/db' {
  interface Db {
    greetings: Greeting[];
  }
}
