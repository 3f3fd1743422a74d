import { useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { Header } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { DUSKLEAF_WEB_DOMAIN } from '@/platform/buildSettings/settings';
import { WebPage } from '@/platform/webPage/WebPage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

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
        <WebPage address={DUSKLEAF_WEB_DOMAIN + page} title={title} onLoadEnd={() => setLoading(false)} />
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
