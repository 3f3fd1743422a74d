/*
 * Shows one page of the website under a header, with a spinner while it loads and a retry when it
 * fails.
 */
import type { ColorValue } from 'react-native';

import { Header as CommonHeader, ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { LoadingWebPage } from '@/components/layout/LoadingWebPage';
import { Page } from '@/components/layout/Page';
import { ApiError } from '@/models/ApiError';
import { DUSKLEAF_WEB_DOMAIN } from '@/platform/buildSettings/settings';
import { AppSpaces } from '@/theme/sizes';

/**
 * One shared error, shown whatever made the page fail.
 */
const LOST_CONNECTION = new ApiError(601);

interface InformationPageProps {
  title: string;
  page: string;
  spinnerColor?: ColorValue;
}

/** Shows a page of the website. Back closes the screen instead of walking the page's history. */
export function InformationPage({ title, page, spinnerColor }: InformationPageProps) {
  return (
    <Page>
      <CommonHeader title={title} heightIconDefault={AppSpaces.S20} />
      <LoadingWebPage
        address={DUSKLEAF_WEB_DOMAIN + page}
        title={title}
        spinner={<Spinner accessibilityLabel="Đang tải" color={spinnerColor} />}
        renderError={reload => <ShowError error={LOST_CONNECTION} onPress={reload} />}
      />
    </Page>
  );
}
