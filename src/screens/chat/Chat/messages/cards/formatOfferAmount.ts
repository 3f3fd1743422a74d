/*
 * Formats an offer's amount for display; a missing amount reads as zero.
 */
import { formatMoneyNoVNDHaveSpace } from '@/utils/formatting';

export const formatOfferAmount = (amount?: number) => `${formatMoneyNoVNDHaveSpace(amount ?? 0)} đ`;
