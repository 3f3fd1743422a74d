import type { OrderRole, OrderStepName, OrderStepProgress, OrderStepResult } from '@/models/OrderStep';

export interface OrderStepState {
  step?: OrderStepName;
  role?: OrderRole;
  result?: OrderStepResult;
  progress?: OrderStepProgress;
}

/** One text for everybody, or one for each role. */
type Wording = string | { BUYER: string; SELLER: string; other?: string };

export const stepNames: Record<OrderStepName, string> = {
  PURCHASE: 'Thanh toán',
  DELIVERY: 'Giao hàng',
  CHECKING: 'Xác nhận hoàn tất',
};

/** By progress while a step runs, by result once it has one. */
const wordings: Record<OrderStepName, Partial<Record<OrderStepProgress | OrderStepResult, Wording>>> = {
  PURCHASE: {
    TODO: stepNames.PURCHASE,
    DOING: { BUYER: 'Mặt hàng đang chờ bạn thanh toán', SELLER: 'Đang chờ nguời mua thanh toán' },
    CANCEL: 'Mặt hàng đã huỷ thanh toán',
    FAILURE: 'Thanh toán thất bại',
    SUCCESS: { BUYER: 'Thanh toán thành công', SELLER: 'Người mua đã thanh toán' },
  },
  DELIVERY: {
    TODO: { BUYER: 'Người bán đang chuyển hàng', SELLER: 'Bạn hãy gửi hàng đến shipper!' },
    DOING: { BUYER: 'Đang giao hàng', SELLER: 'Mặt hàng đang được giao' },
    CANCEL: 'Đã huỷ giao/nhận hàng',
    FAILURE: 'Giao/nhận hàng thất bại',
    SUCCESS: { BUYER: 'Giao hàng thành công', SELLER: 'Đã giao hàng', other: stepNames.DELIVERY },
  },
  CHECKING: {
    TODO: stepNames.CHECKING,
    DOING: { BUYER: 'Hãy hoàn tất giao dịch của bạn nào!', SELLER: 'Chờ người mua hoàn tất giao dịch' },
    CANCEL: 'Giao dịch thất bại',
    FAILURE: 'Giao dịch thất bại',
    REFUND: 'Giao dịch thất bại',
    SUCCESS: 'Giao dịch hoàn tất',
  },
};

export const isRunning = (progress?: OrderStepProgress) => progress === 'TODO' || progress === 'DOING';

/** The title of an order's step, as `role` reads it. */
export function getStepTextPlain({ step, role, result, progress }: OrderStepState): string {
  const texts = step && wordings[step];
  if (!texts || (result === 'NONE' && !isRunning(progress))) {
    return '';
  }
  const key = result === 'NONE' ? progress : result;
  const wording = (key && texts[key]) ?? stepNames[step];
  return typeof wording === 'string' ? wording : (wording[role ?? 'other'] ?? '');
}
