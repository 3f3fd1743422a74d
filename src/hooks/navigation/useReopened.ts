import { useRoute } from '@react-navigation/native';

import { useChanged } from '../lifecycle/useChanged';

/** Runs `reload` when a link or a push message leads to this screen while it is open, which gives it new parameters. */
export const useReopened = (reload: () => void): void => useChanged(useRoute().params, reload);
