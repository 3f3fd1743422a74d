/*
 * Draws the step that asks why the user wants to delete the account. It keeps no text of its own:
 * each change goes up to the parent and returns as `reason`, which also decides whether the user
 * can continue.
 */
import { StyleSheet } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Back, Button, Header, Icon, InputTitle, Text } from '@/components/DesignKit';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { DeletionStep } from './DeletionStep';

interface DeletionFeedbackProps {
  reason: string;
  /**
   * Has to update `reason`, or the controlled input would not keep what is typed.
   */
  onChangeReason: (text: string) => void;
  onContinue: () => void;
}

export function DeletionFeedback({ reason, onChangeReason, onContinue }: DeletionFeedbackProps) {
  // `form` goes to DeletionStep and scrollToEnd to the input, so focusing the input moves that
  // step's form.
  const { form, scrollToEnd } = useScrollToEnd();
  // The continue button is disabled while the reason is empty, so the next step starts with some
  // text. The header stands outside DeletionStep, and going back from here sends no request.
  return (
    <>
      <Header hideBottomSeparator leftComponent={<Back onPress={NavigationServices.goBack} />} />
      <DeletionStep footer={<Button disabled={!reason} title="Tiếp Tục" onPress={onContinue} />} form={form}>
        <Icon color={null} icon={iconsPNG.icon_bad} size={AppSpaces.S100} style={styles.icon} />
        <Text style={styles.text}>
          Chúng tôi rất tiếc việc bạn Xoá tài khoản của mình trên Morvani.{'\n'}
          <Text style={styles.bold}>Xin cho chúng tôi biết lý do của bạn!</Text>
        </Text>
        <InputTitle
          maxLength={255}
          multiline
          onChangeText={onChangeReason}
          onFocus={scrollToEnd}
          style={styles.input}
          title="Góp ý của bạn"
          value={reason}
        />
      </DeletionStep>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'center' },
  text: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S32, textAlign: 'center' },
  bold: { color: AppColors.tertiary_grey, fontWeight: '700' },
  input: { height: AppSpaces.S96, marginTop: AppSpaces.S16 },
});
