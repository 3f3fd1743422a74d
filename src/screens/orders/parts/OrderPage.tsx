/*
 * Lays out an order screen as a `PickerPage` with a back button in its left slot; the other props
 * pass through unchanged.
 */
import type { ReactNode } from 'react';

import { PickerPage } from '@/components/choices/PickerPage';
import { Back } from '@/components/DesignKit';

interface OrderPageProps {
  title: string;
  onBack: () => void;
  rightComponent?: ReactNode;
  children: ReactNode;
}

export const OrderPage = ({ onBack, ...page }: OrderPageProps) => (
  <PickerPage {...page} leftComponent={<Back onPress={onBack} />} />
);
