import type { WebPageProps } from './types';

const fill = { border: 0, flex: 1 };

/** Sandboxed: the page can run scripts but can't access the app, even when served from the same origin. */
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
