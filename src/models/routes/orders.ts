export type OrderRoutes = {
  InvoiceByOrder: { orderId: number; editable?: boolean };
  OrderTransaction: { orderId: number };
};
