/*
 * Places a header with a title above a picker's content, and passes the header buttons and
 * `reachesBottom` on to the shared layout parts.
 */
import type { ReactNode } from 'react';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { Page, type PageProps } from '@/components/layout/Page';
import { Title } from '@/components/text/Title';

interface PickerPageProps
  extends Pick<HeaderProps, 'leftComponent' | 'rightComponent'>, Pick<PageProps, 'reachesBottom'> {
  /**
   * A missing or empty title falls back to the general "Chọn".
   */
  title?: string;
  children: ReactNode;
}

/** The page around a picker's list. */
export function PickerPage({ title, children, reachesBottom, ...buttons }: PickerPageProps) {
  return (
    <Page reachesBottom={reachesBottom}>
      <Header {...buttons} centerComponent={<Title>{title || 'Chọn'}</Title>} />
      {children}
    </Page>
  );
}
