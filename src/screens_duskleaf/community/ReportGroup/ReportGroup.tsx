/*
 * Sets up the shared ReportPage for a group, which differs from the other reports in taking blank
 * words, limiting their length to 250, and passing failures to alertFailure.
 */
import { useParams } from '@/hooks/navigation/useParams';
import { getListReasonReportService, reportGroupService } from '@/services/forum/groupServices';
import { alertFailure } from '@/utils/functional/alerts';

import { ReportPage } from '../parts/ReportPage';

const getReasons = () => getListReasonReportService();

export function ReportGroup() {
  // The request below takes the same value as the page's id, and a route without a group gives 0
  // to both.
  const { groupId = 0 } = useParams<'ReportGroup'>();
  return (
    <ReportPage
      allowsBlankDescription
      getReasons={getReasons}
      id={groupId}
      maxLength={250}
      sendReport={description => reportGroupService({ groupId, description })}
      successText="Báo cáo thành công"
      title="Báo cáo hội"
      onFailure={alertFailure}
    />
  );
}
