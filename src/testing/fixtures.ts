import type { Pageable } from '@/models/ResponseEnvelope';

/** A successful answer, for a mocked service. */
export const success = <Data>(data?: Data) => ({ responseCode: 200, data });

/** A page of the products "Món <id>". */
export const productPage = (ids: number[], pageable?: Partial<Pageable>) => ({
  dataArray: ids.map(id => ({ id, productName: `Món ${id}` })),
  pageable: { offset: 0, limit: 10, last: false, ...pageable },
});
