export interface ItemReport {
  itemId: number;
  personId: number;
  reportTypeId: number;
  message: string;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    itemReports: ItemReport[];
  }
}
