import type { WebPageProps } from './types';

const fill = { border: 0, flex: 1 };

/** The page may run its scripts, but gets nothing of the app, although both may come from one server. */
export function WebPage({ address, title, onLoadEnd }: WebPageProps) {
  return (
    <iframe
      onLoad={onLoadEnd}
      referrerPolicy="no-referrer"
      sandbox="allow-forms allow-popups allow-scripts"
      src={address}
      style={fill}
      title={title}
    />
  );
}
