/** Opens the share page in a new window. Always resolves to false because the result can't be observed. */
export async function shareLink(url: string, hashtag: string, quote?: string): Promise<boolean> {
  const query = new URLSearchParams({ u: url, hashtag, ...(quote && { quote }) });
  window.open(`https://www.facebook.com/sharer/sharer.php?${query}`, '_blank', 'noopener');
  return false;
}
