import type { AppConfig } from '@/models/AppConfig';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens the community thread that holds a set of rules, if one is configured. */
export function openRuleThread(rule: Extract<keyof AppConfig, `${string}Rule`>): void {
  const id = store.getState().AppConfigReducer.config[rule];
  if (id) {
    NavigationServices.push('ThreadDetail', { id });
  }
}
