/*
 * Collects a reason and, for one of them, a description, passes both to `sendReport` and removes
 * the screen on success. The choice, the text and the warning are local state: `submit` checks the
 * first two and then either sets the warning, which shows the popup, or sends. The loading status
 * of the reasons decides what is drawn: an error, an empty list or the form, with a spinner on top
 * while loading.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { EmptyList } from '@/components/feedback/EmptyList';
import { ShowError, type ShowErrorProps } from '@/components/feedback/ShowError';
import { Spinner } from '@/components/feedback/Spinner';
import { TextInputWrapFont as TextInput } from '@/components/inputs/TextInputWrapFont';
import { KeyboardAvoidingContent } from '@/components/layout/KeyboardAvoidingContent';
import { Icon } from '@/components/media/Icon';
import { Popup } from '@/components/Popup/Popup';
import { Text } from '@/components/text/Text';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { NamedOption } from '@/models/AppendInfo';
import type { RequestStatus } from '@/models/RequestStatus';
import type { RouteId } from '@/models/routes/RouteId';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ReportReasonRow } from './ReportReasonRow';

interface Report {
  reportTypeId: number;
  /** As typed. It is kept when the user picks another reason afterwards. */
  message: string;
}

interface ReportFormProps {
  /** What the user does, such as "Báo cáo tài khoản". */
  name: string;
  /** Of what is reported. */
  id: RouteId;
  heading: string;
  reasons: NamedOption[];
  /** Of the request that loads the reasons. */
  status?: RequestStatus;
  /**
   * Read only when `status` is 'FAILURE'.
   */
  error?: ShowErrorProps['error'];
  /** The reason that needs a description. */
  otherReasonId: number;
  /**
   * Lets a description of nothing but spaces through. An empty one is refused either way.
   */
  allowsBlankDescription?: boolean;
  /**
   * Gets the message untrimmed.
   */
  sendReport: (report: Report) => Promise<unknown>;
}

const MAX_DESCRIPTION_LENGTH = 250;

/** The body of a report screen: the reasons, a description and the button that sends them. */
export function ReportForm(props: ReportFormProps) {
  const { name, id, heading, reasons, status, error, otherReasonId, allowsBlankDescription, sendReport } = props;
  // 0 means that nothing is chosen yet. `submit` and the rows rely on this, so a reason needs an
  // id other than 0.
  const [reportTypeId, setReportTypeId] = useState(0);
  const [message, setMessage] = useState('');
  const [warning, setWarning] = useState('');

  const { send, sending } = useFormRequest(sendReport, {
    name,
    id,
    // Puts both parts of the report back, so that the text is shown again together with the reason
    // it belongs to.
    showUnsent(report) {
      setReportTypeId(report.reportTypeId);
      setMessage(report.message);
    },
    onSuccess: useRemoveScreen(),
  });

  function submit() {
    Keyboard.dismiss();
    // The keyboard is already dismissed by now, but a second press while a report is on its way
    // must not send it twice.
    if (sending) {
      return;
    }
    // The reason comes first, because it decides whether a description is needed. Say
    // `otherReasonId` is 5 and 5 is chosen: three spaces trim to an empty text and bring the
    // second warning, but are sent if `allowsBlankDescription` is set. With reason 4 the text
    // isn't checked at all.
    if (!reportTypeId) {
      setWarning('Vui lòng chọn một lý do.');
    } else if (reportTypeId === otherReasonId && !(allowsBlankDescription ? message : message.trim())) {
      // Removes typed spaces, so that the field shows its placeholder again behind the popup.
      setMessage('');
      setWarning('Vui lòng nhập nội dung báo cáo.');
    } else {
      // The message goes along with every reason, even if it was typed under the other reason
      // before the user changed the choice.
      void send({ reportTypeId, message });
    }
  }

  // The early returns stand below all hooks, since React needs the same hooks in the same order on
  // each render.
  if (status === 'FAILURE') {
    return <ShowError error={error ?? {}} />;
  }
  // Only a finished load proves that there are no reasons. Until then the empty array leads to the
  // form, without its send button.
  if (status === 'SUCCESS' && !reasons.length) {
    return <EmptyList />;
  }
  return (
    <>
      <KeyboardAvoidingContent>
        <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
          {status === 'REQUEST' && <Spinner style={styles.spinner} />}
          <Text style={styles.label}>{heading}</Text>
          <View accessibilityRole="radiogroup">
            {reasons.map(reason => {
              // The first test keeps a reason with the id 0 from looking chosen while
              // `reportTypeId` is still 0.
              const isChosen = !!reason.id && reason.id === reportTypeId;
              return (
                <ReportReasonRow
                  key={reason.id}
                  isChosen={isChosen}
                  mark={
                    <Icon
                      color={isChosen ? AppColors.primary_yellow : AppTheme.colors.tertiary_light}
                      icon={isChosen ? 'check_circle' : 'check_circle_outline'}
                    />
                  }
                  name={reason.name}
                  onPress={() => setReportTypeId(reason.id)}
                />
              );
            })}
          </View>
          {reportTypeId === otherReasonId && (
            <>
              <Text style={styles.label}>Mô tả thêm</Text>
              <TextInput
                multiline
                blurOnSubmit
                maxLength={MAX_DESCRIPTION_LENGTH}
                placeholder="Vài dòng về báo cáo của bạn"
                returnKeyType="done"
                style={styles.description}
                value={message}
                onChangeText={setMessage}
              />
            </>
          )}
          {reasons.length > 0 && (
            <View style={styles.footer}>
              <Button
                buttonStyle={styles.send}
                height={46}
                loading={sending}
                title="Gửi báo cáo"
                titleStyle={styles.sendTitle}
                onPress={submit}
              />
            </View>
          )}
        </ScrollView>
      </KeyboardAvoidingContent>
      {!!warning && <Popup messenger={warning} title="Lưu ý" typeMessenger="WARNING" onCancel={() => setWarning('')} />}
    </>
  );
}

/**
 * `flexGrow` on both the body and the footer pushes the button to the bottom when the content is
 * shorter than the screen. Longer content scrolls, with the button at its end.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, paddingHorizontal: AppSpaces.S16 },
  spinner: { marginTop: AppSpaces.S16 },
  label: { fontWeight: '700', marginBottom: AppSpaces.S8, marginTop: AppSpaces.S16 },
  description: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    fontSize: FSize.S14,
    fontStyle: 'italic',
    height: AppSpaces.S100,
    paddingBottom: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S12,
    textAlignVertical: 'top',
  },
  footer: { alignItems: 'center', flexGrow: 1, justifyContent: 'flex-end', paddingVertical: AppSpaces.S24 },
  send: { width: AppSpaces.S170 },
  sendTitle: { fontWeight: '700' },
});
