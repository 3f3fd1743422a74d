/** Opens the share dialog for a link; answers whether the user shared it. */
export async function shareLink(url: string, hashtag: string): Promise<boolean> {
  const { ShareDialog } = await import('react-native-fbsdk-next');
  const content = { contentType: 'link', contentUrl: url, commonParameters: { hashtag } } as const;
  return (await ShareDialog.canShow(content)) && !(await ShareDialog.show(content)).isCancelled;
}
