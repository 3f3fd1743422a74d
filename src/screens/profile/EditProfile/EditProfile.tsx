/*
 * Shows the stored profile with the user's unsaved edits laid over it, and saves only those edits.
 * Typing fills `edits`, the save button validates the merged form and sends the edits, and a
 * success removes the ones that were sent and fetches the profile again. Validation messages and
 * failures share one popup. Fields the user hasn't touched keep following the store, so changes
 * made elsewhere appear and are not overwritten.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Keyboard, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { Popup, type PopupProps } from '@/components/Popup/Popup';
import { TextLink } from '@/components/text/TextLink';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { UserProfile } from '@/models/UserProfile';
import { watchedService } from '@/state/core/watchedService';
import {
  ProfileRequestAction,
  ProfileReuestUpdateAction,
  ProfileUpdateFailAction,
  ProfileUpdateSuccessAction,
  UpdateProfileResetStateAction,
} from '@/state/MyProfile/actions';
import { userProfileSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { findBirthdayError, maskBirthday, showBirthday, toStoredBirthday } from './birthday';
import { ProfileField } from './ProfileField';

/**
 * Ties a save to its request, success and failure actions. The success action is also dispatched
 * for other changes, such as a new avatar, so seeing one doesn't by itself mean that this save has
 * ended.
 */
const updateProfile = watchedService([ProfileReuestUpdateAction, ProfileUpdateSuccessAction, ProfileUpdateFailAction]);

/**
 * Overrides the general limit of 255 that ProfileField sets.
 */
const MAX_NAME_LENGTH = 32;

/** The fields as they are typed. */
interface ProfileForm {
  fullname: string;
  /**
   * Laid out as dd/mm/yyyy and possibly incomplete while it is being typed.
   */
  birthday: string;
  permanentAddress: string;
  personalTaxCode: string;
}

/**
 * Translates the form's fields to the profile's: { birthday: '05/09/1995' } becomes { dob:
 * '1995-09-05' }. An undefined birthday means it wasn't edited, so no `dob` is sent. The birthday
 * must have been validated before, as the conversion itself reports no error.
 */
function toChanges({ birthday, ...texts }: Partial<ProfileForm>): Partial<UserProfile> {
  return birthday === undefined ? texts : { ...texts, dob: toStoredBirthday(birthday) };
}

/** The user's personal details. */
export function EditProfile() {
  const dispatch = useDispatch();
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const loginType = useSelector((state: RootState) => state.AuthPersistent.loginType);

  /** Only what the user has changed: another phone may have changed the rest meanwhile. */
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  // The presence of a key counts, not its text: a field that was emptied is a change too.
  const needUpdate = Object.keys(edits).length > 0;
  // Missing values become empty texts, so that each input has a text to show and edits are
  // compared with texts only.
  const stored: ProfileForm = {
    fullname: profile.fullname ?? '',
    birthday: showBirthday(profile.dob),
    permanentAddress: profile.permanentAddress ?? '',
    personalTaxCode: profile.personalTaxCode ?? '',
  };
  // The order matters: edits come last and so win over the stored values.
  const form = { ...stored, ...edits };
  const [popup, setPopup] = useState<Pick<PopupProps, 'messenger' | 'typeMessenger'>>();

  // Builds on the current edits rather than on those of the last render, so quick changes to
  // several fields don't undo each other.
  const change = (field: keyof ProfileForm) => (text: string) => setEdits(current => ({ ...current, [field]: text }));

  // The edits are converted only on their way out. `sent` therefore keeps the form's own fields
  // and format, and the callbacks below can compare it with `edits` or put it back into the form.
  const { send, sending } = useFormRequest((sent: typeof edits) => updateProfile(toChanges(sent)), {
    name: 'Cập nhật thông tin',
    showUnsent: setEdits,
    // The stored texts that the sent fields would overwrite. They show whether such a field has
    // changed since: then a failed edit is not offered again, while a change to another field
    // doesn't matter.
    replaces: sent => Object.keys(sent).map(field => stored[field as keyof ProfileForm]),
    // Drops only edits whose text is still the one that was sent. If "Số 1" was sent and the field
    // now reads "Số 12", the edit stays and can be saved next.
    onSuccess(_, sent) {
      // The form can be changed while it is being saved.
      const isUnsaved = ([field, text]: [string, string]) => text !== sent[field as keyof ProfileForm];
      setEdits(current => Object.fromEntries(Object.entries(current).filter(isUnsaved)));
      // The form still shows what another phone has changed meanwhile.
      dispatch(ProfileRequestAction());
    },
    // Tells of the success while the screen is open; a save that ends after the user has left is
    // told by a toast from elsewhere.
    showSuccess() {
      Keyboard.dismiss();
      showToastEx('Cập nhật thông tin thành công.', { shadow: false });
    },
    // The popup stays until it is closed, and the edits are left as they are for another try.
    showFailure: ({ message }) => setPopup({ messenger: message, typeMessenger: 'ERROR' }),
  });
  // Runs its cleanup when the screen goes away, and clears the update status so that the next
  // visit doesn't start with the result of this one.
  useEffect(
    () => () => {
      Keyboard.dismiss();
      dispatch(UpdateProfileResetStateAction());
    },
    [dispatch],
  );

  // Checks the whole form and not just the edits: a user without a stored birthday must enter one
  // before a new name can be saved. The birthday's message comes before the name's, and only one
  // is shown at a time.
  function save() {
    logEvent({ name: 'click_to_submit_edit_profile' });
    const warning = findBirthdayError(form.birthday) ?? (form.fullname ? undefined : 'Vui lòng nhập vào tên của bạn.');
    if (warning) {
      setPopup({ messenger: warning, typeMessenger: 'WARNING' });
    } else {
      // Sends `edits` and not `form`, otherwise stale copies of untouched fields would overwrite
      // what another phone has saved.
      send(edits);
    }
  }

  // Without edits the button keeps its muted colour and gets no handler, so pressing it sends
  // nothing.
  const saveButton = {
    id: 'save',
    textButton: 'Xong',
    styleButton: [styles.save, needUpdate && styles.activeSave],
    styleTextButton: styles.saveText,
    onHandle: needUpdate ? save : undefined,
  };

  // Birthday text passes through maskBirthday before it reaches `edits`, so the slashes appear
  // during typing. The account row falls back to the email when there is no registered phone
  // number.
  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader heightIconDefault={20} right={[saveButton]} title="Thông tin cá nhân" />
      {sending && <ActivityIndicator color={AppColors.primary_yellow} style={styles.saving} />}
      <KeyboardAvoidingContent>
        <ScrollView
          contentContainerStyle={styles.form}
          keyboardDismissMode="interactive"
          keyboardShouldPersistTaps="handled"
        >
          {profile.accountType !== 'GUEST' && (
            <ProfileField caption="Tài khoản" value={profile.registerPhoneNumber || profile.email} />
          )}
          <ProfileField
            caption="Tên hiển thị"
            maxLength={MAX_NAME_LENGTH}
            onChangeText={change('fullname')}
            placeholder="Nhập vào tên đầy đủ"
            value={form.fullname}
          />
          <ProfileField
            caption="Ngày sinh"
            keyboardType="number-pad"
            onChangeText={text => change('birthday')(maskBirthday(text))}
            placeholder="dd/mm/yyyy"
            value={form.birthday}
          />
          <ProfileField
            caption="Địa chỉ thường trú"
            inputMode="email"
            onChangeText={change('permanentAddress')}
            value={form.permanentAddress}
          />
          <ProfileField
            caption="Mã số thuế cá nhân"
            inputMode="email"
            onChangeText={change('personalTaxCode')}
            value={form.personalTaxCode}
          />
          {loginType === 'username/password' && (
            <Text style={styles.password}>
              <TextLink onPress={() => NavigationServices.navigate('ChangePassword')}>Đổi mật khẩu</TextLink>
            </Text>
          )}
        </ScrollView>
      </KeyboardAvoidingContent>
      {popup && (
        <Popup
          {...popup}
          title={popup.typeMessenger === 'ERROR' ? 'Đã xảy ra lỗi' : 'Lưu ý'}
          onCancel={() => setPopup(undefined)}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  save: {
    backgroundColor: AppTheme.colors.tertiary,
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    paddingVertical: 0,
    width: AppSpaces.S72,
  },
  activeSave: { backgroundColor: AppColors.primary_green },
  saveText: { color: AppColors.white, fontSize: FSize.S14, fontWeight: '600' },
  // Keeps the form where it is.
  saving: { marginBottom: -AppSpaces.S20 },
  form: { padding: AppSpaces.S16 },
  password: { color: AppColors.primary_green, fontSize: FSize.S14, fontWeight: '600', textAlign: 'center' },
});
