import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WebPageProps } from '@/platform/webPage/types';
import { WebPage } from '@/platform/webPage/WebPage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface LoadingWebPageProps extends Omit<WebPageProps, 'address' | 'onLoadEnd'> {
  /** Missing while it is still requested. */
  address?: string;
  spinner: ReactElement;
  renderError: (reload: () => void) => ReactElement;
}

/** A web page with a spinner over it until it has loaded. */
export function LoadingWebPage({ address, spinner, renderError, ...others }: LoadingWebPageProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={styles.page}>
      {!!address && (
        <WebPage
          {...others}
          address={address}
          renderError={reload => (
            <View style={styles.layer}>
              {renderError(() => {
                setLoading(true);
                reload();
              })}
            </View>
          )}
          onLoadEnd={() => setLoading(false)}
        />
      )}
      {isLoading && <View style={styles.layer}>{spinner}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    gap: AppSpaces.S16,
    justifyContent: 'center',
  },
});
