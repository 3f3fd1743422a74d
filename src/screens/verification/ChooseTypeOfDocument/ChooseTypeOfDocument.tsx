/*
 * Lets the user choose a kind of identity document and then starts the photographs with its front
 * side. The choice is kept in the store rather than in the component: a press on a row dispatches
 * it, and the new state moves the check mark. On start, the choice is compared with the document
 * type selected last, which decides whether the stored photos are kept. Starting is blocked while
 * a submission is in progress.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { CheckCircle } from '@/components/choices/CheckCircle';
import { ChoiceRow } from '@/components/choices/ChoiceRow';
import { Back, Button, Header, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { TYPE_OF_DOCUMENT_LIST } from '@/models/IdVerification';
import {
  VerifyIDChooseTypeOfDocumentAction,
  VerifyIDPickBackImageAction,
  VerifyIDPickFrontImageAction,
  VerifyIDPickSelfieImageAction,
} from '@/state/VerifyID/actions';
import { selectVerifyID } from '@/state/VerifyID/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { PrivacyNote } from '../parts/PrivacyNote';
import { useIdentitySubmission } from '../parts/useIdentitySubmission';

/** The user says which document they will photograph. */
export function ChooseTypeOfDocument() {
  // `documentType` is the current choice. `lastDocumentTypeSelected` is only read here, to notice
  // that the choice has changed.
  const { imageIdDataUrl, lastDocumentTypeSelected } = useSelector(selectVerifyID);
  const { documentType } = imageIdDataUrl;
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  const leave = useLeave();
  const { top, bottom } = useSafeAreaInsets();
  // A submission still needs the photos.
  const { sending } = useIdentitySubmission();

  // The comparison waits for this press, so a user who tries another row and returns to the
  // earlier one before starting keeps his photos.
  const onStartVerify = () => {
    // Photos of another document are of no use.
    if (documentType !== lastDocumentTypeSelected) {
      // Dispatched without an image, these empty all three places. The selfie goes too, so a new
      // document begins with a full set of photos.
      dispatch(VerifyIDPickFrontImageAction());
      dispatch(VerifyIDPickBackImageAction());
      dispatch(VerifyIDPickSelfieImageAction());
    }
    // Comes after the clearing, so that the camera screen doesn't open with photos of the earlier
    // document.
    navigation.navigate('TakeImageToVerify', { verifyType: 'FRONT' });
  };

  // The screen pads itself by the safe area insets, at the bottom with some extra space for the
  // button. The introduction speaks of three kinds of document, so its text has to change if
  // `TYPE_OF_DOCUMENT_LIST` gets longer or shorter.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}>
      <Header hideBottomSeparator leftComponent={<Back onPress={leave} />} />
      <ScrollView>
        <View style={styles.intro}>
          <Text accessibilityRole="header" style={styles.title}>
            Chọn loại giấy tờ tuỳ thân của bạn.
          </Text>
          <Text>Chọn một trong 3 loại giấy tờ sau để xác minh danh tính của bạn.</Text>
        </View>
        {TYPE_OF_DOCUMENT_LIST.map(({ id, text }) => (
          <ChoiceRow
            key={id}
            isChosen={id === documentType}
            isHighlighted={false}
            mark={<CheckCircle isChecked={id === documentType} />}
            name={text}
            role="radio"
            onPress={() => dispatch(VerifyIDChooseTypeOfDocumentAction(id))}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <PrivacyNote />
        <Button title="Bắt đầu xác minh" disabled={sending} loading={sending} onPress={onStartVerify} />
      </View>
    </View>
  );
}

/**
 * The footer is outside the scroll view, so the privacy note and the button stay visible however
 * long the list is.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  intro: { gap: AppSpaces.S12, paddingBottom: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S24, fontWeight: '700', lineHeight: 32 },
  footer: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
});
