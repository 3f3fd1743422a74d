/** Device information sent to the backend. */
export interface DeviceRecord {
  brand: string;
  /** The hardware model, as "iPhone15,2". */
  deviceId: string;
  /** The user-assigned device name. */
  deviceName: string;
  manufacturer: string;
  /** Bytes. */
  maxMemory: string;
  /** Android only. */
  apiLevel?: string;
  androidId?: string;
}
