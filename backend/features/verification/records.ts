import type { DocumentType } from '@/models/IdVerification';

/** The check of a person's identity document; a person has only the latest. */
export interface IdCheck {
  /** The same as the person's. */
  id: number;
  documentType: DocumentType;
  status: 'PROCESSING' | 'VERIFIED' | 'REJECTED';
  /** Why it was rejected. */
  reason?: string;
}

declare module '../../core/db' {
  interface Db {
    idChecks: IdCheck[];
    /** The address and person of each mailed link that nobody has opened yet. */
    emailChecks: Map<string, { person: Person; email: string }>;
  }

  interface Person {
    /** Differs from `email` once the user has changed that. */
    verifiedEmail?: string;
  }
}
