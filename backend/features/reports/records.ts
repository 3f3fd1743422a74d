/**
 * Shapes of the stored reports, one for items and one for people, with their two lists on the
 * shared database.
 */
export interface ItemReport {
  itemId: number;
  personId: number;
  reportTypeId: number;
  message: string;
  createdAt: Date;
}

export interface UserReport {
  reportedId: number;
  personId: number;
  reportTypeId: number;
  message: string;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    itemReports: ItemReport[];
    userReports: UserReport[];
  }
}
