export interface WebPageProps {
  address: string;
  /** What a screen reader says for it. */
  title: string;
  /** A page has been loaded, or couldn't be. */
  onLoadEnd: () => void;
}
