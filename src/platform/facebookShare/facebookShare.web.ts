/** Opens the share page in a window of its own, which doesn't tell how it ended. */
export async function shareLink(url: string, hashtag: string): Promise<boolean> {
  const query = new URLSearchParams({ u: url, hashtag });
  window.open(`https://www.facebook.com/sharer/sharer.php?${query}`, '_blank', 'noopener');
  return false;
}
