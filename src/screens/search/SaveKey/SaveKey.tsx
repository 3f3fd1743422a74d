/*
 * Shows the user's districts as toggles and the alert keywords as removable chips, with a field
 * for adding more. The alert hook owns the record and hands back its state and its actions; this
 * component adds the rule about the last district and passes the rest straight to its children.
 * The route's parameters go to the input as its prefill.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Loading, ShowError } from '@/components/CommonComponents';
import { Back, Row } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { userLocalesSelector } from '@/state/selectors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { FormPage } from '../parts/FormPage';
import { SectionTitle } from '../parts/SectionTitle';

import { AlertKeywordChip } from './AlertKeywordChip';
import { LocaleAlertToggle } from './LocaleAlertToggle';
import { NewKeywordInput } from './NewKeywordInput';
import { useKeywordAlerts } from './useKeywordAlerts';

/** The keywords that the user is notified about, and the districts in which that applies. */
export function SaveKey() {
  const params = useParams<'SaveKey'>();
  const leave = useLeave();
  const locales = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);
  // The rest, `alerts`, holds the actions, which stay the same functions from render to render.
  const { keywords, localeIds, isLoaded, error, ...alerts } = useKeywordAlerts();

  // Decides on the ids as shown, so changes still on their way to the backend count too. With [1],
  // pressing 1 brings the toast; pressing 2 gives [1, 2], after which pressing 1 leaves [2].
  const toggleLocale = (id: number) => {
    if (!localeIds.includes(id)) {
      alerts.addLocale(id);
    } else if (localeIds.length > 1) {
      alerts.removeLocale(id);
    } else {
      showToastEx('Bạn phải chọn ít nhất 1 địa phương');
    }
  };

  // Until a load has succeeded, the spinner shows as long as there is no error. Giving up sets the
  // error, which removes the spinner; a reload clears it and brings the spinner back. Chips are
  // made from a Set because they use the keyword as their key, and keys must be unique.
  return (
    <FormPage title="Danh sách từ khoá" leftComponent={<Back onPress={leave} />}>
      <SectionTitle>Nhận thông báo ở địa phương</SectionTitle>
      {!!locales?.length && (
        <ScrollRow keyboardShouldPersistTaps="handled" style={styles.locales} contentContainerStyle={styles.localeRow}>
          {locales.map(({ id = 0, shortName }) => (
            <LocaleAlertToggle
              key={id}
              name={shortName}
              isChosen={localeIds.includes(id)}
              onPress={() => toggleLocale(id)}
            />
          ))}
        </ScrollRow>
      )}

      <SectionTitle>{`Từ khoá đang lưu (${keywords.length})`}</SectionTitle>
      <NewKeywordInput prefill={params} existing={keywords} onAdd={alerts.addKeyword} />
      <Row style={styles.keywords}>
        {[...new Set(keywords)].map(keyword => (
          <AlertKeywordChip key={keyword} keyword={keyword} onRemove={alerts.removeKeyword} />
        ))}
      </Row>
      {!isLoaded && !error && <Loading />}
      {!isLoaded && (
        <ShowError error={error} buttonText="Tải lại" containerStyle={styles.error} onPress={alerts.reload} />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  locales: { flexGrow: 0, marginBottom: AppSpaces.S8 },
  localeRow: { gap: AppSpaces.S16 },
  keywords: { flexWrap: 'wrap', gap: AppSpaces.S8 },
  // Grows into the space that is left; at its picture's full height the button would be off the screen.
  error: { height: 280 },
});
