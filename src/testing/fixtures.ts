import type { Pageable } from '@/models/ResponseEnvelope';
import type { UploadResponse } from '@/platform/fileUpload/types';

/** A successful answer, for a mocked service. */
export const success = <Data>(data?: Data) => ({ responseCode: 200, data });

/** A page of the products "Món <id>". */
export const productPage = (ids: number[], pageable?: Partial<Pageable>) => ({
  dataArray: ids.map(id => ({ id, productName: `Món ${id}` })),
  pageable: { offset: 0, limit: 10, last: false, ...pageable },
});

/** The answer to a photo's upload. */
export const storedPhoto = (imageName: string): UploadResponse => ({
  status: 200,
  data: JSON.stringify({ responseCode: 205, data: { imageName } }),
});
