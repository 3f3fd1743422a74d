/*
 * Sets up the shared ReportPage for a thread, with its own reasons and request, and logs that the
 * screen was opened.
 */
import { useMount } from '@/hooks/lifecycle/useMount';
import { useParams } from '@/hooks/navigation/useParams';
import { getReportThreadRecordsService, reportAThreadService } from '@/services/forum/forumServices';
import { logEvent } from '@/utils/analytics';

import { ReportPage } from '../parts/ReportPage';

const getReasons = () => getReportThreadRecordsService();

export function ReportAThread() {
  const { id } = useParams<'ReportAThread'>();
  // Logged once as the screen mounts, so it counts openings, whether or not a report is sent.
  useMount(() => logEvent({ name: 'click_report_forum' }));
  return (
    <ReportPage
      getReasons={getReasons}
      id={id}
      sendReport={description => reportAThreadService(Number(id), description)}
      title="Báo cáo bài viết"
    />
  );
}
