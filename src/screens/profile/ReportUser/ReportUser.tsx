/*
 * Connects the shared report form to the reporting of a user account. The reasons are fetched once
 * the screen has settled, and the form receives the list, its status and a function that sends the
 * finished report.
 */
import { useEffect } from 'react';

import { Back, Header, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { ReportForm } from '@/components/reports/ReportForm';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import { getReportUserTypesService, reportUserService } from '@/services/profile/publicProfileServices';

/** The reason that needs a description. */
const OTHER_REASON_ID = 9;

/**
 * Defined outside the component, so the fetch hook gets the same function on each render.
 */
const loadReasons = () => getReportUserTypesService();

export function ReportUser() {
  const { reportUserId = 0 } = useParams<'ReportUser'>();
  const leave = useLeave();
  const isSettled = useIsSettled();
  // Before the first load there is no status, and the default 'REQUEST' makes the form treat that
  // time as loading.
  const { list = [], status = 'REQUEST', error, excute: load } = useFetchListingApi(loadReasons);

  useEffect(() => {
    if (isSettled) {
      load();
    }
  }, [isSettled, load]);

  // sendReport adds the account to what the form supplies, for example { reportUserId: 7,
  // reportTypeId: 1, message: '…' }.
  return (
    <Page>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Báo cáo tài khoản</Title>} />
      <ReportForm
        error={error}
        heading="Lý do báo cáo tài khoản"
        id={reportUserId}
        name="Báo cáo tài khoản"
        otherReasonId={OTHER_REASON_ID}
        reasons={list}
        sendReport={report => reportUserService({ reportUserId, ...report })}
        status={status}
      />
    </Page>
  );
}
