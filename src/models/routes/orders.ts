import type { PaymentMethodType } from '../OrderStep';
import type { ReceiptInfo } from '../ReceiptInfo';

export type PaymentCallback = (success: boolean, error?: Error) => void;

interface PaymentPageParams {
  paymentMethod: PaymentMethodType;
  /** Runs after the payment page has closed, unless the user left it. */
  callback?: PaymentCallback;
}

export type OrderRoutes = {
  InvoiceByOrder: { orderId: number; editable?: boolean };
  InvoiceByProductId: { productId: number };
  OrderTransaction: { orderId: number };
  PayAProductByOrder: PaymentPageParams & { orderId: number };
  PayAProductByProductId: PaymentPageParams & { productId: number };
  PaymentMethod: {
    /** The methods that the invoice offers. */
    arrayType: PaymentMethodType[];
    typeChoose?: PaymentMethodType;
    onCallBack: (type?: PaymentMethodType) => void;
  };
  PaymentTransfer: {
    orderId: number;
    paymentMethodType: PaymentMethodType;
    receiptInfo?: ReceiptInfo;
    /** Runs after the back arrow has closed the screen. */
    onCallBack?: () => void;
    onPressClose?: () => void;
  };
};
