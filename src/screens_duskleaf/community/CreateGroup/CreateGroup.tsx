/*
 * Decides whether the group form can start from the route's params or must wait for the stored
 * group. A groupId without a cover is taken as a sign that the values are incomplete, so the group
 * is requested on mount and GroupForm appears once they are in.
 */
import { useEffect, useState } from 'react';

import { Loading, ShowError } from '@/components/CommonComponents';
import { Close, Header, Title } from '@/components/DesignKit';
import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import type { ApiError } from '@/models/ApiError';
import type { RouteId } from '@/models/routes/RouteId';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { getGroupService } from '@/services/forum/groupServices';
import { alertFailure } from '@/utils/functional/alerts';

import { GroupForm, type GroupValues } from './GroupForm';

export function CreateGroup() {
  const params = useParams<'CreateGroup'>();
  const { groupId, cover } = params;
  const leave = useLeave();
  // No groupId opens an empty form, a groupId with a cover an edit, and a groupId alone loads
  // first. The key gives another group a fresh form, without the state of the one before.
  return (
    <Page reachesBottom>
      <Header centerComponent={<Title>Tạo hội của bạn</Title>} rightComponent={<Close onPress={leave} />} />
      {groupId && !cover ? (
        <LoadedGroupForm key={groupId} groupId={groupId} />
      ) : (
        <GroupForm key={groupId} {...params} />
      )}
    </Page>
  );
}

/** The caller may not know the group's values, and an update replaces them all. */
function LoadedGroupForm({ groupId }: { groupId: RouteId }) {
  const [values, setValues] = useState<GroupValues>();
  const [error, setError] = useState<ApiError>();
  const { send, sending } = useMountedRequest(
    getGroupService,
    ({ data }) => setValues(data),
    failure => {
      // The error stays on the page beside a retry button; the alert is added just for failures
      // that hasHiddenReason picks out.
      setError(failure);
      if (hasHiddenReason(failure)) {
        alertFailure(failure);
      }
    },
  );
  const load = () => void send({ groupId });
  // Lets the effect call load without listing it as a dependency, so the first request goes out on
  // mount and not on each render.
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  // GroupForm is mounted with its values complete, so it never starts from blanks.
  if (values) {
    const { title, description, cover } = values;
    return <GroupForm {...{ groupId, title, description, cover }} />;
  }
  // A retry doesn't clear the old error, so sending is checked too; otherwise the error would stay
  // up while the new request runs.
  return error && !sending ? <ShowError buttonText="Tải lại" error={error} onPress={load} /> : <Loading />;
}
