import type { ReactNode } from 'react';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { Page } from '@/components/layout/Page';
import { Title } from '@/components/text/Title';

interface PickerPageProps extends Pick<HeaderProps, 'leftComponent' | 'rightComponent'> {
  title?: string;
  children: ReactNode;
}

/** The page around a picker's list. */
export function PickerPage({ title, children, ...buttons }: PickerPageProps) {
  return (
    <Page>
      <Header {...buttons} centerComponent={<Title>{title || 'Chọn'}</Title>} />
      {children}
    </Page>
  );
}
