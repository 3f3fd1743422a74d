/*
 * Shows the user's phone number with a switch that publishes it. One request saves the number and
 * another sends the flag; when the switch is turned on without a number, the success of the first
 * starts the second. Results are dispatched to the store, from which the number comes back through
 * a selector, while the flag comes back as a prop that the parent must keep in step. The switch is
 * disabled while either request is pending.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Switch, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import { putPublishPhoneNumberService, updateUserProfileService } from '@/services/profile/profileServices';
import {
  ProfileRequestAction,
  ProfileUpdateSuccessAction,
  UpdatePublishPhoneNumberAction,
} from '@/state/MyProfile/actions';
import { phoneNummberSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { failureAlert } from '@/utils/functional/explainFailure';

import { PhoneNumberDialog } from './PhoneNumberDialog';
import { usePhoneNumberPrompt } from './usePhoneNumberPrompt';

/**
 * Serves as the visible text and as the switch's accessibility label, so both say the same.
 */
const TEXT = 'Cho phép người mua hàng liên lạc với bạn qua số điện thoại.';

/** The user's phone number, and whether buyers may see it. */
export function PublishPhoneCard({ publishPhoneNumber = false }: { publishPhoneNumber?: boolean }) {
  const dispatch = useDispatch();
  const phoneNumber = useSelector(phoneNummberSelector.selector, phoneNummberSelector.equalityFn);
  const { ask, dialog } = usePhoneNumberPrompt(phoneNumber);

  // The value that is being sent. After a failure the switch shows the stored one again.
  const [requested, setRequested] = useState(false);
  const { send, sending } = useRequest(putPublishPhoneNumberService, {
    name: 'Đổi chế độ chia sẻ số điện thoại',
    // `flag` is the value this request was sent with, so the store gets that and not whatever the
    // switch shows by now.
    onSuccess: (_, flag) => dispatch(UpdatePublishPhoneNumberAction(flag)),
    // The backend may have stored it all the same, if only the response was lost.
    onFailure: () => dispatch(ProfileRequestAction()),
  });
  // With a stored false, a press on the switch gives `requested` true and shows true while
  // sending. After a failure `sending` is false and the prop's false shows again; the leftover
  // `requested` is ignored until the next `publish` sets it.
  const isPublished = sending ? requested : publishPhoneNumber;
  const publish = (flag: boolean) => {
    setRequested(flag);
    send(flag);
  };

  // The backend gets '0902 ' as '0902', and a blank text as null, which removes the number.
  const { send: update, sending: isUpdating } = useRequest(
    (text: string) => updateUserProfileService({ phoneNumber: text.trim() || null }),
    {
      name: 'Cập nhật số điện thoại',
      onSuccess(_, text) {
        dispatch(ProfileUpdateSuccessAction({ phoneNumber: text.trim() }));
        // The switch has asked for the first number.
        if (!phoneNumber) {
          // `phoneNumber` is a constant of the render that made this callback, so the dispatch
          // above does not change it here. Editing an existing number therefore leaves the flag
          // alone.
          publish(true);
        }
      },
      showFailure: (error, text) =>
        failureAlert('Cập nhật thất bại', `Chưa cập nhật thành công số điện thoại ${text}. Vui lòng thử lại`)(error),
    },
  );

  // Switching off goes straight to the backend, with or without a number. Switching on does so
  // only if there is a number; otherwise the switch stays off until one has been entered and
  // saved.
  const toggle = (flag: boolean) =>
    !flag || phoneNumber
      ? publish(flag)
      : ask({
          title: 'Nhập số điện thoại của bạn',
          confirm: 'Hoàn tất',
          // A blank text counts as a cancel here, since there is no number to remove.
          onEntered: text => void (text.trim() && update(text)),
        });
  // Passes even a blank text on, as this is the way to remove the number.
  const edit = () =>
    ask({ title: 'Cập nhật số điện thoại', confirm: 'Cập nhật', onEntered: text => void update(text) });

  // Follows the shown value, so the card changes colour at the press and changes back if the
  // request fails.
  const color = isPublished ? AppColors.primary_green : AppColors.black;
  return (
    <View style={[styles.card, isPublished && styles.published]}>
      <View style={styles.row}>
        <Icon icon="call" color={color} />
        <Text style={[styles.text, { color }]}>{TEXT}</Text>
        <Switch accessibilityLabel={TEXT} disabled={sending || isUpdating} value={isPublished} onValueChange={toggle} />
      </View>
      {!!phoneNumber && (
        <View style={styles.number}>
          <Text style={[styles.phoneNumber, { color }]}>{phoneNumber}</Text>
          <TouchableDebounce
            accessibilityLabel="Cập nhật số điện thoại"
            hitSlop={HitSlop}
            loading={isUpdating}
            onPress={edit}
          >
            <Icon icon="pencil" color={color} />
          </TouchableDebounce>
        </View>
      )}
      <PhoneNumberDialog {...dialog} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S8,
    marginHorizontal: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  published: { backgroundColor: AppColors.secondary_green, borderColor: AppColors.secondary_green },
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12 },
  text: { flex: 1 },
  number: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8, marginLeft: AppSpaces.S36 },
  phoneNumber: { fontSize: FSize.S16, fontWeight: '700' },
});
