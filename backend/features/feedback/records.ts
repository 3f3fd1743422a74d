export interface Feedback {
  id: number;
  personId: number;
  message: string;
  image?: string;
  sentAt: Date;
  answer?: { text: string; at: Date };
  /** When the sender last marked it as read. */
  readAt?: Date;
}

declare module '../../core/db' {
  interface Db {
    feedback: Feedback[];
  }
}
