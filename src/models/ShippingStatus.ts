/**
 * Pairs a numeric id with a name; both are required.
 */
export interface ShippingStatus {
  id: number;
  name: string;
}
