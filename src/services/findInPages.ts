import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

/** Looks for a record in a paged list, one page after another from `offset` on. */
export async function findInPages<Row>(
  getPage: (offset: number) => Promise<Pick<ResponseEnvelope<unknown, Row>, 'dataArray' | 'pageable'>>,
  isWanted: (row: Row) => boolean,
  offset = 0,
): Promise<Row | undefined> {
  for (;;) {
    const { dataArray = [], pageable } = await getPage(offset);
    const found = dataArray.find(isWanted);
    if (found || !dataArray.length || pageable?.last !== false) {
      return found;
    }
    offset += dataArray.length;
  }
}
