import { type ReactElement, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import type { WebPageProps } from '@/platform/webPage/types';
import { WebPage } from '@/platform/webPage/WebPage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { KeyboardAvoidingContent } from './KeyboardAvoidingContent';

interface LoadingWebPageProps extends Omit<WebPageProps, 'address' | 'onLoadingChange'> {
  /** Missing while it is still requested. */
  address?: string;
  spinner: ReactElement;
  renderError: (reload: () => void) => ReactElement;
}

/** A web page with a spinner over it until it has loaded. It must lie in a page that starts at the top of the screen. */
export function LoadingWebPage({ address, spinner, renderError, ...others }: LoadingWebPageProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    // Web pages make room for the keyboard themselves, except in Android's older web views.
    <KeyboardAvoidingContent enabled={Platform.OS === 'android'}>
      {!!address && (
        <WebPage
          {...others}
          address={address}
          renderError={reload => <View style={styles.layer}>{renderError(reload)}</View>}
          onLoadingChange={setLoading}
        />
      )}
      {isLoading && <View style={styles.layer}>{spinner}</View>}
    </KeyboardAvoidingContent>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    gap: AppSpaces.S16,
    justifyContent: 'center',
  },
});
