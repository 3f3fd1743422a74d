/*
 * Sets up the shared ReportPage for a comment, giving it the reasons to choose from and the
 * request that sends the chosen description.
 */
import { useParams } from '@/hooks/navigation/useParams';
import { getReportCommentRecordsService, reportACommentService } from '@/services/forum/commentServices';

import { ReportPage } from '../parts/ReportPage';

const getReasons = () => getReportCommentRecordsService();

export function ReportAComment() {
  // The route's id goes to the page as it is and becomes a number just for the request.
  const { id } = useParams<'ReportAComment'>();
  return (
    <ReportPage
      getReasons={getReasons}
      id={id}
      sendReport={description => reportACommentService(Number(id), description)}
      title="Báo cáo bình luận"
    />
  );
}
