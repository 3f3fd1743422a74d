import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { EmptyList } from '@/components/feedback/EmptyList';

interface ChoiceListProps<Item> {
  data?: Item[];
  renderChoice: (item: Item) => ReactNode;
}

/** A picker's options. There are none while the request that loads them has failed. */
export function ChoiceList<Item>({ data, renderChoice }: ChoiceListProps<Item>) {
  const choices = data?.filter(Boolean) ?? [];
  return choices.length > 0 ? (
    <ScrollView showsVerticalScrollIndicator={false}>{choices.map(renderChoice)}</ScrollView>
  ) : (
    <EmptyList title="Chưa có lựa chọn nào" message="Vui lòng kiểm tra kết nối rồi mở lại." />
  );
}
