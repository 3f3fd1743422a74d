/*
 * Lets the user choose one reason from a fetched list and sends its text as the report. The chosen
 * reason and the typed words are separate state, and `descriptionOf` turns the pair into the one
 * string that `sendReport` gets; the checks before sending look at that same string.
 * `useFormRequest` gets the callbacks for the outcome: `showUnsent` puts a report back into the
 * state, a success shows a toast and removes the screen, and a failure goes to `onFailure`. What
 * is reported, and how, is up to the caller.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ShowError } from '@/components/CommonComponents';
import {
  Back,
  Button,
  Header,
  InputTitle,
  KeyboardAvoidingContent,
  RadioButton,
  Spinner,
  Title,
} from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { ReportReasonRow } from '@/components/reports/ReportReasonRow';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { useLater } from '@/hooks/timing/useLater';
import type { ApiError } from '@/models/ApiError';
import type { ReportReason } from '@/models/ForumThread';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { RouteId } from '@/models/routes/RouteId';
import { AppSpaces } from '@/theme/sizes';
import { failureAlert } from '@/utils/functional/explainFailure';
import { showToastEx } from '@/utils/showToastEx';

interface ReportPageProps {
  title: string;
  /** Of what is reported. */
  id?: RouteId;
  getReasons: () => Promise<ResponseEnvelope<unknown, ReportReason>>;
  sendReport: (description: string) => Promise<unknown>;
  /** Of the user's own words. */
  maxLength?: number;
  /**
   * Lets a text of nothing but spaces be sent; an empty one is refused all the same.
   */
  allowsBlankDescription?: boolean;
  successText?: string;
  onFailure?: (error: ApiError) => void;
}

/**
 * Both parts are kept together, so an unsent report can also bring back words typed before a
 * listed reason was chosen.
 */
interface Report {
  chosen: ReportReason;
  /** The user's own words, for a reason that isn't listed. */
  typedReason: string;
}

/**
 * The name of an `isOther` reason is just its label, so the typed words are sent in its place.
 * Typing "abc" and then choosing a listed reason sends that reason's name, and "abc" is ignored.
 */
const descriptionOf = ({ chosen, typedReason }: Report) => (chosen.isOther ? typedReason : chosen.name);

const FOCUS_DELAY_MS = 200;

/** Reports something for one of the backend's reasons, or in the user's own words. */
export function ReportPage({
  title,
  id,
  getReasons,
  sendReport,
  maxLength = 1024,
  allowsBlankDescription,
  successText = 'Báo cáo thành công!',
  onFailure = failureAlert('Xảy ra lỗi vui lòng thử lại'),
}: ReportPageProps) {
  // Added to the padding inside the scrolled content, so the send button can be scrolled clear of
  // the bottom inset.
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const later = useLater();
  const scroller = useRef<ScrollView>(null);
  // Null unless the chosen reason is an `isOther` one, as the field is rendered only then.
  const field = useRef<TextInput>(null);
  const [chosen, setChosen] = useState<ReportReason>();
  const [typedReason, setTypedReason] = useState('');

  // An empty list is treated like an error and offers to load again. During that next load
  // `emptyData` alone doesn't bring up the error view, so the spinner can show.
  const { list: reasons = [], emptyData, loading, error, excute: loadReasons } = useFetchListingApi(getReasons);
  useMount(loadReasons);

  // The text is worked out from the report passed to `send`, not from the current state, so later
  // typing can't alter what this call sends.
  const { send, sending } = useFormRequest((report: Report) => sendReport(descriptionOf(report)), {
    name: title,
    id,
    // Sets the state directly instead of calling `choose`, so a restored report doesn't focus the
    // field.
    showUnsent(report) {
      setChosen(report.chosen);
      setTypedReason(report.typedReason);
    },
    onSuccess() {
      showToastEx(successText);
      removeScreen();
    },
    showFailure: onFailure,
  });

  const choose = (reason: ReportReason) => {
    setChosen(reason);
    if (reason.isOther) {
      // When such a reason is first chosen, the field mounts only with the render after
      // `setChosen`, so its ref is still empty at this point. The delay gives it time to appear;
      // without it there would be nothing to focus, and the scroll would stop at the old end of
      // the content.
      later(() => {
        field.current?.focus();
        scroller.current?.scrollToEnd();
      }, FOCUS_DELAY_MS);
    }
  };

  // Undefined until a reason is chosen, so `send` can't be called without one.
  const report = chosen && { chosen, typedReason };
  const description = report && descriptionOf(report);
  const submit = () => {
    // A description of two spaces is truthy but trims to an empty string, so it passes only with
    // `allowsBlankDescription`. An empty one fails at `description` whatever the flag says.
    if (report && description && (allowsBlankDescription || description.trim())) {
      send(report);
    }
  };

  return (
    <Page reachesBottom>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>{title}</Title>} />
      {error || (emptyData && !loading) ? (
        <ShowError buttonText="Tải lại" error={error ?? {}} onPress={() => loadReasons()} />
      ) : (
        <KeyboardAvoidingContent>
          <ScrollView
            ref={scroller}
            contentContainerStyle={[styles.body, { paddingBottom: bottom + AppSpaces.S24 }]}
            keyboardShouldPersistTaps="handled"
          >
            {loading && <Spinner style={styles.spinner} />}
            <View accessibilityRole="radiogroup">
              {reasons.map(reason => {
                // Compared by id, not by object, so a restored choice marks its row even if the
                // reasons have been loaded afresh.
                const isChosen = reason.id === chosen?.id;
                return (
                  <ReportReasonRow
                    key={reason.id}
                    isChosen={isChosen}
                    mark={<RadioButton accessibilityLabel={reason.name} checked={isChosen} />}
                    name={reason.name}
                    onPress={() => choose(reason)}
                  />
                );
              })}
            </View>
            {chosen?.isOther && (
              <InputTitle
                ref={field}
                blurOnSubmit
                multiline
                maxLength={maxLength}
                returnKeyType="done"
                style={styles.field}
                title="Lý do vi phạm"
                value={typedReason}
                onChangeText={setTypedReason}
              />
            )}
            <Button
              buttonStyle={styles.send}
              disabled={!chosen || (allowsBlankDescription && !description)}
              loading={sending}
              title="Gửi báo cáo"
              onPress={submit}
            />
          </ScrollView>
        </KeyboardAvoidingContent>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: AppSpaces.S16 },
  spinner: { margin: AppSpaces.S16 },
  field: { height: AppSpaces.S122, marginTop: AppSpaces.S16 },
  send: { alignSelf: 'center', marginTop: AppSpaces.S24, width: AppSpaces.S170 },
});
