import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spinner } from '@/components/DesignKit';
import { Picture } from '@/platform/images/images';

/** The campaign's background, which fills the screen. */
export function GiftBackground({ uri }: { uri?: string }) {
  const [loaded, setLoaded] = useState<string>();
  return (
    !!uri && (
      <View style={[StyleSheet.absoluteFill, styles.background]}>
        <Picture
          accessibilityLabel=""
          source={{ uri }}
          onLoadEnd={() => setLoaded(uri)}
          style={StyleSheet.absoluteFill}
        />
        {loaded !== uri && <Spinner />}
      </View>
    )
  );
}

const styles = StyleSheet.create({ background: { alignItems: 'center', justifyContent: 'center' } });
