export type OrderRoutes = {
  InvoiceByOrder: { orderId: number; editable?: boolean };
  InvoiceByProductId: { productId: number };
  OrderTransaction: { orderId: number };
};
