import { useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { Header, ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { ApiError } from '@/models/ApiError';
import { DUSKLEAF_WEB_DOMAIN } from '@/platform/buildSettings/settings';
import { WebPage } from '@/platform/webPage/WebPage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const LOST_CONNECTION = new ApiError(601);

interface InformationPageProps {
  title: string;
  page: string;
  spinnerColor?: ColorValue;
}

/** Shows a page of the website. Back closes the screen instead of walking the page's history. */
export function InformationPage({ title, page, spinnerColor }: InformationPageProps) {
  const leave = useLeave();
  const [loading, setLoading] = useState(true);

  return (
    <Page>
      <Header title={title} heightIconDefault={AppSpaces.S20} onBack={leave} />
      <View style={styles.page}>
        <WebPage
          address={DUSKLEAF_WEB_DOMAIN + page}
          title={title}
          renderError={reload => (
            <View style={styles.layer}>
              <ShowError
                error={LOST_CONNECTION}
                onPress={() => {
                  setLoading(true);
                  reload();
                }}
              />
            </View>
          )}
          onLoadEnd={() => setLoading(false)}
        />
        {loading && (
          <View style={styles.layer}>
            <Spinner accessibilityLabel="Đang tải" color={spinnerColor} />
          </View>
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    justifyContent: 'center',
  },
});
