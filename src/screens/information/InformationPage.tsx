import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { WebPage } from '@/platform/webPage/WebPage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { DUSKLEAF_WEB_DOMAIN } from '@/utils/settings';

interface InformationPageProps {
  title: string;
  page: string;
  spinnerColor?: ColorValue;
}

/** A page of the web site; going back closes it, wherever its links have led. */
export function InformationPage({ title, page, spinnerColor }: InformationPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { goBack, isFocused } = useNavigation();
  const [loading, setLoading] = useState(true);

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      {/* A second press while the screen slides away would close the one below. */}
      <Header title={title} heightIconDefault={AppSpaces.S20} onBack={() => isFocused() && goBack()} />
      <View style={styles.page}>
        <WebPage address={DUSKLEAF_WEB_DOMAIN + page} title={title} onLoadEnd={() => setLoading(false)} />
        {loading && (
          <View style={styles.layer}>
            <Spinner accessibilityLabel="Đang tải" color={spinnerColor} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  page: { flex: 1 },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    justifyContent: 'center',
  },
});
