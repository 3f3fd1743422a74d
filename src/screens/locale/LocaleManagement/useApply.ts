import { useDispatch } from 'react-redux';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { Locale, UsingLocaleMode } from '@/models/Locale';
import { useLocaleService as saveLocale } from '@/services/duskleaf/locale/localeServices';
import { SetCurrentLocaleTempAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { UpdateLocale } from '@/state/MyProfile/UpdateLocale';

import { useSavedLocalesChange } from '../parts/useSavedLocalesChange';

/** Module-level so that it survives remounts: a slow response must not undo a mode applied later. */
let latestApplyId = 0;

/** Makes the selection the active district, and closes the screen. */
export function useApply() {
  const leave = useLeave();
  const dispatch = useDispatch();
  const change = useSavedLocalesChange();
  const current = useCurrentLocale();
  const distance = useCurrentDistance();

  const { submit, submitting } = useSubmit(async (selection: Locale, mode: UsingLocaleMode, radius: number) => {
    const applyId = ++latestApplyId;
    // The mode is set last: it switches the request header to the new district, which must be stored by then.
    const finish = () => {
      if (applyId === latestApplyId) {
        dispatch(SetUsingLocaleModeAction(mode));
      }
      leave();
    };

    const { id, aliasName, shortName } = selection;
    if (mode === 'CURRENT_LOCALE') {
      dispatch(SetCurrentLocaleTempAction({ ...selection, radius }));
      finish();
    } else if ((id === current?.id && radius === distance) || (selection.isCurrent && !selection.radius)) {
      dispatch(UpdateLocale({ ...selection, radius }));
      finish();
    } else {
      const call = saveLocale({ localeId: id!, radius, aliasName: aliasName || shortName });
      await change(call, 'Xảy ra lỗi vui lòng thử lại', finish);
    }
  });

  return { apply: submit, isApplying: submitting };
}
