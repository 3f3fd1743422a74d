import { useEffect, useRef, useState } from 'react';

import { useLatestCallback } from '@/platform/react/useLatestCallback';

import { ADDRESS_MESSAGE, type WebPageProps } from './types';

/** A page's report may arrive a moment after the frame's load event. */
const REPORT_TIMEOUT_MS = 1000;

const fill = { border: 0, flex: 1 };

/** Sandboxed: the page can run scripts but can't access the app, even when served from the same origin. */
export function WebPage({ address, title, onLoadingChange, onAddress, renderError }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [loads, setLoads] = useState(0);
  const [reports, setReports] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);

  const receive = useLatestCallback(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && data?.type === ADDRESS_MESSAGE) {
      setReports(count => count + 1);
      onAddress?.(String(data.address));
    }
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [receive]);

  // A frame fires the same load event for the browser's error page.
  const isReportMissing = !!renderError && !!onAddress && loads > reports;
  useEffect(() => {
    const timer = isReportMissing ? setTimeout(() => setHasFailed(true), REPORT_TIMEOUT_MS) : undefined;
    return () => clearTimeout(timer);
  }, [isReportMissing]);

  const reload = () => {
    onLoadingChange(true);
    setLoads(0);
    setReports(0);
    setHasFailed(false);
  };

  return hasFailed ? (
    renderError?.(reload)
  ) : (
    <iframe
      ref={frame}
      onLoad={() => {
        setLoads(count => count + 1);
        onLoadingChange(false);
      }}
      referrerPolicy="no-referrer"
      sandbox="allow-forms allow-popups allow-scripts"
      src={address}
      style={fill}
      title={title}
    />
  );
}
