/*
 * Shows the website's "terms" page, leaving the spinner its default colour.
 */
import { InformationPage } from './InformationPage';

export const Terms = () => <InformationPage title="Điều khoản và điều kiện" page="terms" />;
