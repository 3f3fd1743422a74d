export interface WebPageProps {
  address: string;
  /** The accessible name. */
  title: string;
  /** Called when a page has loaded or failed. */
  onLoadEnd: () => void;
}
