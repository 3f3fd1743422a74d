import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Row } from '@/components/DesignKit';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import type { Locale, UsingLocaleMode } from '@/models/Locale';
import { dropLocationService } from '@/services/duskleaf/locale/localeServices';
import { userLocalesSelector } from '@/state/selectors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { useSavedLocalesChange } from '../parts/useSavedLocalesChange';

import { DropLocaleSheet } from './DropLocaleSheet';
import { AddingLocaleItem, LocaleItem } from './LocaleItem';

interface LocalesProps {
  mode: UsingLocaleMode;
  selected?: Locale;
  onLocalePress: (locale: Locale, mode: 'SAVED_LOCALE') => void;
  onDroppingChange: (isDropping: boolean) => void;
}

const MAX_SAVED_LOCALES = 2;

/** The saved districts in a row, with select, remove and add. */
export function Locales({ mode, selected, onLocalePress, onDroppingChange }: LocalesProps) {
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);
  const change = useSavedLocalesChange();
  const sheet = useRef<BottomSheetRef>(null);
  const confirmingId = useRef<number>(undefined);
  const [droppingId, setDroppingId] = useState<number>();
  if (!saved) {
    return null;
  }
  const isLast = saved.length <= 1;

  const askToDrop = ({ id }: Locale) => {
    if (!droppingId) {
      confirmingId.current = id;
      sheet.current?.open();
    }
  };

  const drop = async () => {
    const id = confirmingId.current!;
    if (isLast) {
      NavigationServices.navigate('AddingLocale', { droppedLocaleId: id });
      return;
    }
    setDroppingId(id);
    onDroppingChange(true);
    await change(dropLocationService(id), 'Xảy ra lỗi. Vui lòng thử lại', () => showToastEx('Thành công'));
    setDroppingId(undefined);
    onDroppingChange(false);
  };

  return (
    <>
      <Row style={styles.row}>
        {saved.map(locale => (
          <View key={locale.id} style={styles.place}>
            <LocaleItem
              loading={locale.id === droppingId}
              onDropPress={() => askToDrop(locale)}
              onPress={() => onLocalePress(locale, 'SAVED_LOCALE')}
              selected={mode === 'SAVED_LOCALE' && locale.id === selected?.id}
              title={locale.aliasName?.trim() || locale.shortName}
            />
          </View>
        ))}
        {saved.length < MAX_SAVED_LOCALES && (
          <View style={styles.place}>
            <AddingLocaleItem onPress={() => NavigationServices.navigate('AddingLocale')} />
          </View>
        )}
      </Row>
      <DropLocaleSheet isLateLocale={isLast} onConfirmPress={drop} ref={sheet} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S8, marginTop: AppSpaces.S8 },
  place: { flex: 1 },
});
