import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';

/** Opens the share dialog for a link. Resolves to whether the user shared it. */
export async function shareLink(url: string, hashtag: string, quote?: string): Promise<boolean> {
  // Without an app id, loading the library crashes the app on Android.
  if (!FACEBOOK_APP_ID) {
    return false;
  }
  const { ShareDialog } = await import('react-native-fbsdk-next');
  const content = { contentType: 'link', contentUrl: url, commonParameters: { hashtag }, quote } as const;
  return (await ShareDialog.canShow(content)) && !(await ShareDialog.show(content)).isCancelled;
}
