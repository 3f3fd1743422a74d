/*
 * Shows a single number that is fetched when the screen mounts. `status` picks the view: an error
 * with a retry button on `FAILURE`, the number on `SUCCESS`, and a spinner for any other value.
 * The retry calls the same `load` as the mount does, so a later success replaces the error with
 * the number.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShowError } from '@/components/CommonComponents';
import { Back, Header, Spinner, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { getTolvoKramaService } from '@/services/reward/rewardServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The user's karma in the sister community app. */
export function TolvoKarma() {
  const leave = useLeave();
  // A successful answer without a point is shown as 0, whereas a failure shows no number at all.
  const { status, result, error, excute: load } = useFetchApi(getTolvoKramaService);
  // The arrow returns the result of `load` to React as the effect's cleanup, so that result must
  // be nothing or a function. The effect runs again if `load` changes identity.
  useEffect(() => load(), [load]);

  return (
    <Page>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Tolvo Karma</Title>} />
      {status === 'FAILURE' ? (
        <ShowError buttonText="Tải lại" error={error} onPress={() => load()} />
      ) : (
        <>
          <View style={styles.karma}>
            {status === 'SUCCESS' ? <Text style={styles.point}>{result?.data?.point ?? 0}</Text> : <Spinner />}
          </View>
          <Text style={styles.hint}>
            Các hành động đóng góp trong cộng đồng sẽ giúp tăng điểm, ngược lại các hành động làm hại cộng đồng sẽ bị
            giảm điểm.{' '}
          </Text>
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  // As high as the number, so that the text doesn't move when it arrives.
  karma: { alignItems: 'center', height: AppSpaces.S92, justifyContent: 'center' },
  point: { color: AppColors.primary_green, fontSize: FSize.S48, fontWeight: '700' },
  hint: { marginHorizontal: AppSpaces.S16 },
});
