import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { CONTENT_HEIGHT_TITLE, SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const CHOICES = [
  { key: 'CACHING', icon: 'pencil', text: 'Tiếp tục đăng bài cũ' },
  { key: 'NEW', icon: 'camera_enhance', text: 'Đăng mặt hàng mới' },
] as const;

export type DraftChoice = (typeof CHOICES)[number]['key'];

export interface PostDraftChoiceRef {
  open: () => void;
  close: () => void;
}

interface PostDraftChoiceSheetProps {
  ref?: Ref<PostDraftChoiceRef>;
  /** Called after the sheet has closed. */
  onSelection: (key: DraftChoice) => void;
}

/** Asks whether to continue the saved draft. The sheet mounts only when opened because its dependencies are heavy. */
export function PostDraftChoiceSheet({ ref, onSelection }: PostDraftChoiceSheetProps) {
  const sheet = useRef<BottomSheetRef>(null);
  const [isOpen, setOpen] = useState(false);

  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close: () => sheet.current?.close() }), []);
  useEffect(() => {
    if (isOpen) {
      sheet.current?.open();
    }
  }, [isOpen]);

  const close = (key?: DraftChoice) => sheet.current?.close(key && (() => onSelection(key)));
  return isOpen && <Choices ref={sheet} close={close} onClose={() => setOpen(false)} />;
}

interface ChoicesProps {
  ref: Ref<BottomSheetRef>;
  close: (key?: DraftChoice) => void;
  onClose: () => void;
}

function Choices({ ref, close, onClose }: ChoicesProps) {
  const height = useSheetHeight(ROW_HEIGHT_PX * CHOICES.length + TITLE_HEIGHT_PX - CONTENT_HEIGHT_TITLE, 0.9);
  return (
    <BottomSheet ref={ref} height={height} onClose={onClose}>
      <SheetTitleBar title="Đăng bán" containerStyle={styles.title} onPress={close} />
      {CHOICES.map(({ key, icon, text }) => (
        <TouchableDebounce key={key} style={styles.row} onPress={() => close(key)}>
          <Icon icon={icon} />
          <Text>{text}</Text>
        </TouchableDebounce>
      ))}
    </BottomSheet>
  );
}

const ROW_HEIGHT_PX = AppSpaces.S72;
const TITLE_HEIGHT_PX = AppSpaces.S50;

const styles = StyleSheet.create({
  title: { height: TITLE_HEIGHT_PX },
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    height: ROW_HEIGHT_PX,
    paddingHorizontal: AppSpaces.S24,
  },
});
