import { checked } from '@/services/checked';
import { getAppRemoteConfigService } from '@/services/remoteConfig/remoteConfig';

import { unusableAnswer } from './unusableAnswer';

/** Rejects unless the block is a JSON object or list. Its fields aren't validated. */
export async function loadContentBlock<Block extends object>(key: string): Promise<Partial<Block>> {
  const { data } = await checked(getAppRemoteConfigService)(key);
  let block: unknown;
  try {
    block = JSON.parse(String(data));
  } catch {
    throw unusableAnswer();
  }
  if (!block || typeof block !== 'object') {
    throw unusableAnswer();
  }
  return block;
}
