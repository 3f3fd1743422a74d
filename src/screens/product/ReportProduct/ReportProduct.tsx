/*
 * Connects the shared report form to the product detail state. Opening the screen requests the
 * list of reasons, whose status and result come back through the selector, while a submitted
 * report goes out through reportProduct.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { Page } from '@/components/layout/Page';
import { ReportForm } from '@/components/reports/ReportForm';
import { useParams } from '@/hooks/navigation/useParams';
import { watchedService } from '@/state/core/watchedService';
import {
  ProductDetailGetAnErrorAction,
  ProductDetailLoadReportProductTypesRequestAction,
  ProductDetailReportProductAction,
  ProductDetailReportProductAnsweredAction,
} from '@/state/ProductDetailState/actions';
import { selectProductDetailState } from '@/state/selectors';

/**
 * Built once at module level from the actions for sending a report, its answer and an error, so
 * every visit uses the same function.
 */
const reportProduct = watchedService([
  ProductDetailReportProductAction,
  ProductDetailReportProductAnsweredAction,
  ProductDetailGetAnErrorAction,
]);

/** The reason that needs a description. */
const REPORT_TYPE_OTHER = 7;

export function ReportProduct() {
  const { productId } = useParams<'ReportProduct'>();
  const {
    reportProductTypes,
    getReportProductTypesRequestStatus: status,
    error,
  } = useSelector(selectProductDetailState);
  const dispatch = useDispatch();

  // Before the first paint, which would otherwise show the last visit's failure.
  useLayoutEffect(() => void dispatch(ProductDetailLoadReportProductTypesRequestAction()), [dispatch]);

  // The form supplies the reason and the message, and productId is added here, giving for example
  // { productId: 7, reportTypeId: 7, message: 'Ảnh giả' }. Reason 7 is passed as the one that
  // needs a description.
  return (
    <Page>
      <CommonHeader isShadow title="Báo cáo sản phẩm" />
      <ReportForm
        allowsBlankDescription
        error={error}
        heading="Lý do báo cáo sản phẩm"
        id={productId}
        name="Báo cáo sản phẩm"
        otherReasonId={REPORT_TYPE_OTHER}
        reasons={reportProductTypes}
        sendReport={report => reportProduct({ productId, ...report })}
        status={status}
      />
    </Page>
  );
}
