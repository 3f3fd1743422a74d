import { checked } from '@/services/checked';
import { unusableAnswer } from '@/services/unusableAnswer';

import { getAppRemoteConfigService } from './remoteConfig';

/** Rejects unless the block is an object or a list, ready or as JSON text. Its fields aren't validated. */
export async function loadContentBlock<Block extends object>(key: string): Promise<Partial<Block>> {
  const { data } = await checked(getAppRemoteConfigService)(key);
  let block: unknown = data;
  if (typeof data === 'string') {
    try {
      block = JSON.parse(data);
    } catch {
      throw unusableAnswer();
    }
  }
  if (!block || typeof block !== 'object') {
    throw unusableAnswer();
  }
  return block;
}
